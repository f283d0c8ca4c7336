using System.Numerics;
using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class SceneDrawerTests : IDisposable
{
    private readonly EngineFixture _engine = new(540, 960);

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void What_lies_outside_the_picture_is_not_drawn()
    {
        var drawn = new CountDraws();
        var field = new SceneObject("Field", new SceneObject("Worker", drawn)) { Extent = new SKRect(-100, -100, 100, 100) };
        _engine.Runtime.Scenes.Add(field);
        _engine.Turn();
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();
        // The picture reaches 11.1 units up, the field a little more than one unit down.
        foreach (var (height, count) in new[] { (0f, 1), (12.2f, 2), (12.4f, 2), (-20f, 2), (3f, 3) })
        {
            field.Position = new Vector2(0, height);
            drawer.Draw(surface);
            Assert.Equal(count, drawn.Count);
        }
    }

    [Fact]
    public void A_component_that_cant_be_drawn_is_reported_once_and_harms_no_other()
    {
        var drawn = new CountDraws();
        _engine.Add(new FailsInTheMiddle());
        _engine.Add(drawn);
        _engine.Turn();
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();
        var open = surface.Canvas.SaveCount;
        for (var i = 0; i < 3; i++) drawer.Draw(surface);
        Assert.Equal((3, open, 1), (drawn.Count, surface.Canvas.SaveCount, _engine.Entries.Count(entry => entry.Level == LogLevel.Error)));
    }

    private sealed class FailsInTheMiddle : Component
    {
        protected internal override void Draw(Painter painter)
        {
            painter.Canvas.Save();
            throw new InvalidOperationException("broken");
        }
    }

    private sealed class CountDraws : Component
    {
        public int Count { get; private set; }

        protected internal override void Draw(Painter painter) => Count++;
    }
}
