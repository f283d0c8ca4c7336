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
        engine.Turn();
        if (cancel) Motion.Cancel(item);
        else item.Destroy();
        engine.Turn(5);
        Assert.Equal(0, called);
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
        engine.Turn(5);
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
        Time.Scale = 0;
        engine.Turn(3);
        Assert.Equal(10, item.Rotation, 3);
        Time.Scale = 1;
        engine.Turn(3);
        Assert.Equal(0, item.Rotation);
    }
}
