/*
 * Checks motions, which change an object over time, and routines, which run in steps with waits
 * between them. A test starts one, turns the engine a counted number of times, and reads the
 * object or a counter. The fixture's turns of 0.1 seconds are the measure, so the number of turns
 * follows from the durations.
 */
using System.Numerics;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class MotionTests
{
    [Fact]
    public void A_motion_reads_its_start_when_it_begins_and_hits_its_end()
    {
        using var engine = new EngineFixture();
        var item = engine.Add(new Witness([])).Object;
        var completed = 0;
        item.Move(new Vector2(7, 3), 0.35f).With(Ease.OutBack).After(0.2f).Then(() => completed++);
        // Set after the call to Move but before its delay is over, so the motion has to start from
        // here. It is due at 0.2 + 0.35 = 0.55 seconds, within the seven turns, and must then
        // stand exactly on its target although OutBack overshoots on the way.
        item.Position = new Vector2(5, 5);
        engine.Turn(1);
        Assert.Equal(new Vector2(5, 5), item.Position);
        engine.Turn(6);
        Assert.Equal((new Vector2(7, 3), 1), (item.Position, completed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Cancelled_or_destroyed_objects_complete_nothing(bool cancel)
    {
        using var engine = new EngineFixture();
        var item = engine.Add(new Witness([])).Object;
        var called = 0;
        item.Delay(0.2f, () => called++);
        item.Fade(0, 0.2f).Then(() => called++);
        // Half of the 0.2 seconds is over, so both are under way when they are stopped.
        engine.Turn();
        if (cancel) Motion.Cancel(item);
        else item.Destroy();
        engine.Turn(5);
        Assert.Equal(0, called);
    }

    [Fact]
    public void The_last_step_may_cancel_its_own_completion()
    {
        using var engine = new EngineFixture();
        var item = engine.Add(new Witness([])).Object;
        var completed = 0;
        // The last step gives exactly 1 and runs before the completion, so Cancel can still
        // prevent it.
        item.Value(0, 1, 0.2f, now => { if (now == 1) Motion.Cancel(item); }).Then(() => completed++);
        engine.Turn(5);
        Assert.Equal(0, completed);
    }

    [Fact]
    public void Loops_and_delays_keep_their_time_for_hours()
    {
        using var engine = new EngineFixture();
        var item = engine.Add(new Witness([])).Object;
        var called = 0;
        item.Value(0, 1, 10, now => item.Alpha = now).Loop();
        item.Delay(30_000, () => called++);
        // 299,990 turns make 29,999 seconds, one short of the delay. Neighbouring floats are about
        // 0.002 apart there, so a float sum of 0.1 steps would drift. Alpha must still grow by 0.1
        // / 10 = 0.01 a turn.
        engine.Turn(299_990);
        var before = item.Alpha;
        engine.Turn();
        Assert.Equal(0.01f, item.Alpha - before, 4);
        Assert.Equal(0, called);
        engine.Turn(20);
        Assert.Equal(1, called);
    }

    [Fact]
    public void Easings_begin_at_0_and_end_at_1()
    {
        foreach (var ease in typeof(Ease).GetMethods(System.Reflection.BindingFlags.Static | System.Reflection.BindingFlags.Public))
        {
            var curve = ease.CreateDelegate<Func<float, float>>();
            // The start may be off by rounding, but the end has to be exactly 1, or a motion would
            // miss its target.
            Assert.True(MathF.Abs(curve(0)) < 1e-6f && curve(1) == 1, $"{ease.Name}: {curve(0)} to {curve(1):R}");
        }
    }

    [Fact]
    public void Motions_go_on_while_hidden_and_routines_end()
    {
        using var engine = new EngineFixture();
        var witness = engine.Add(new Witness([]));
        var (called, steps) = (0, 0);
        witness.Delay(0.25f, () => called++);
        witness.StartRoutine(Count());
        engine.Turn(1);
        witness.Active = false;
        // Also when it is shown again before anybody looks.
        witness.Active = true;
        engine.Turn();
        witness.Active = false;
        engine.Turn(5);
        // The delay is due in the third turn, while the witness is hidden, and still runs. The
        // routine ended at the first hiding, so no later turn adds a third step.
        Assert.Equal((1, 2), (called, steps));

        IEnumerator<Wait> Count()
        {
            while (true)
            {
                steps++;
                yield return Wait.NextFrame;
            }
        }
    }

    [Fact]
    public void Ping_pong_ends_where_it_began_and_the_time_scale_holds_it()
    {
        using var engine = new EngineFixture();
        var item = engine.Add(new Witness([])).Object;
        item.Value(0, 10, 0.2f, value => item.Rotation = value).PingPong(2);
        engine.Turn(2);
        Assert.Equal(10, item.Rotation, 3);
        // The first leg is done and the way back has not begun. Scale 0 holds it there for three
        // turns. Afterwards the way back needs 0.2 of the 0.3 seconds given.
        Time.Scale = 0;
        engine.Turn(3);
        Assert.Equal(10, item.Rotation, 3);
        Time.Scale = 1;
        engine.Turn(3);
        Assert.Equal(0, item.Rotation);
    }

    [Fact]
    public void Routines_wait_for_time_and_for_what_they_ask()
    {
        using var engine = new EngineFixture();
        var witness = engine.Add(new Witness([]));
        var (isOpen, steps) = (false, new List<string>());
        witness.StartRoutine(Walk());
        // Three turns make 0.3 of the 0.35 seconds, and the fourth passes them. The routine then
        // stays at its condition until a turn finds isOpen set.
        engine.Turn(3);
        Assert.Equal(["begun"], steps);
        engine.Turn(1);
        Assert.Equal(["begun", "rested"], steps);
        isOpen = true;
        engine.Turn(1);
        Assert.Equal(["begun", "rested", "through"], steps);

        IEnumerator<Wait> Walk()
        {
            steps.Add("begun");
            yield return Wait.Seconds(0.35f);
            steps.Add("rested");
            yield return Wait.Until(() => isOpen);
            steps.Add("through");
        }
    }
}
