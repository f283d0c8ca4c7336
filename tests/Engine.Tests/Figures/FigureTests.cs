using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class FigureTests : IDisposable
{
    private readonly EngineFixture _engine = new(540, 960);

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Everything_that_figures_name_is_there() => Assert.Empty(FigureFile.FindFaults());

    [Fact]
    public void A_clip_tells_its_events_and_its_end_and_then_the_queue_goes_on()
    {
        var heard = new List<string>();
        var ork = _engine.Add(new Figure("ork"));
        ork.Happened += heard.Add;
        ork.Play("die").Then(() => heard.Add("dead"));
        ork.Queue("attack").Then(() => heard.Add("round"));
        _engine.Turn(7);
        Assert.Equal(["fall"], heard);
        _engine.Turn(2);
        Assert.Equal(["fall", "dead"], heard);
        Assert.Equal("attack", ork.Playing.Name);
        _engine.Turn(18);
        Assert.Equal(["fall", "dead", "hit", "round", "hit", "round"], heard);
    }

    [Fact]
    public void A_clip_that_is_replaced_never_completes()
    {
        var knight = _engine.Add(new Figure("knight"));
        knight.Play("idle", false).Then(() => Assert.Fail("It was replaced."));
        _engine.Turn();
        knight.Play("idle", true);
        _engine.Turn(60);
        Assert.True(knight.IsPlaying);
    }

    [Fact]
    public void Missing_clips_and_skins_are_reported_once_and_hold_nobody_up()
    {
        var worker = _engine.Add(new Figure("worker"));
        var done = 0;
        for (var i = 0; i < 2; i++)
        {
            worker.Play("somersault").Then(() => done++);
            worker.Skin = "invisible";
            _engine.Turn();
        }
        Assert.Equal(2, done);
        Assert.Equal(2, _engine.Entries.Count);
    }

    [Fact]
    public void A_steady_crowd_allocates_nothing()
    {
        for (var i = 0; i < 20; i++)
            _engine.Runtime.Scenes.Add(new SceneObject("Worker", new Figure("worker")) { Position = new(i % 5 - 2, i / 5 * 2 - 4) });
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();
        void Frame()
        {
            _engine.Runtime.Turn(1 / 60f);
            drawer.Draw(surface);
        }
        for (var i = 0; i < 400; i++) Frame();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 50; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }
}
