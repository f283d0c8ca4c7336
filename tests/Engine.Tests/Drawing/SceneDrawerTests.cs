/*
 * Checks what SceneDrawer puts on a 540 by 960 surface: what it skips, how it gets past a failing
 * component, and how pictures made ahead and afterimages come out. Objects go into the runtime's
 * scenes, a turn brings them to life, and the drawer draws them. Results are read from the pixels
 * or from CountDraws, whose count adds up over the draws of a test.
 */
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
        // The extent is set on the field alone, and it decides about the worker inside as well.
        var field = new SceneObject("Field", new SceneObject("Worker", drawn)) { Extent = new SKRect(-100, -100, 100, 100) };
        _engine.Runtime.Scenes.Add(field);
        _engine.Turn();
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();
        // The picture reaches 11.1 units up, the field a little more than one unit down.
        foreach (var (height, count) in new[] { (0f, 1), (12.2f, 2), (12.4f, 2), (-20f, 2), (3f, 3) })
        {
            // At 12.2 the field's lower edge still reaches into the picture and the count rises to
            // 2. At 12.4 and at -20 it lies outside, so the count stays, and at 3 it rises again.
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
        // FailsInTheMiddle saves the canvas and throws before restoring it, so the drawer has to
        // bring the count back to this.
        var open = surface.Canvas.SaveCount;
        for (var i = 0; i < 3; i++) drawer.Draw(surface);
        Assert.Equal((3, open, 1), (drawn.Count, surface.Canvas.SaveCount, _engine.Entries.Count(entry => entry.Level == LogLevel.Error)));
    }

    [Fact]
    public void A_new_screen_looks_the_same_whether_its_pictures_were_made_ahead_or_one_by_one()
    {
        var paper = new Paper();
        var screen = new Box("Screen", new Canvas(), new Box("Paper", paper) { Anchor = Anchor.Fill });
        for (var i = 0; i < 6; i++) screen.Add(new Box("Text", new Label($"Text {i}", 60), new Image("icons/coin")) { Size = new(400, 200), Position = new(0, 250 * i - 600) });
        _engine.Runtime.Scenes.Add(screen);
        _engine.Turn();
        using var drawer = new SceneDrawer();
        // Here the paper has to be painted ahead. The call below, without a colour, has to paint
        // it directly and still give the same bytes.
        var ahead = Draw(surface => drawer.Draw(surface, null, SKColors.Black));
        Assert.True(paper.WasPaintedAhead);
        // Hidden, all of it forgets its pictures.
        screen.Active = false;
        screen.Active = true;
        Assert.Equal(ahead, Draw(surface => drawer.Draw(surface)));
        Assert.False(paper.WasPaintedAhead);

        static byte[] Draw(Action<SKSurface> draw)
        {
            using var surface = SKSurface.Create(new SKImageInfo(540, 960));
            // The shorter call below is given no background colour, so both surfaces start out
            // black.
            surface.Canvas.Clear(SKColors.Black);
            draw(surface);
            using var pixels = surface.PeekPixels();
            // Copied, as the pixels belong to a surface that is disposed on return.
            return pixels.GetPixelSpan().ToArray();
        }
    }

    [Fact]
    public void What_a_view_covers_is_drawn_only_while_it_fades()
    {
        var behind = new CountDraws();
        var whole = new Group();
        _engine.Add(behind);
        _engine.Runtime.Scenes.Add(new Box("Page", new Canvas(), new Cover(), whole));
        _engine.Turn();
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();
        foreach (var (alpha, count) in new[] { (1, 0), (0.5f, 1), (1, 1) })
        {
            whole.Alpha = alpha;
            // At alpha 1 the page hides what is behind it, so the count stays. At 0.5 it shows
            // through, and what is behind has to be drawn.
            drawer.Draw(surface);
            Assert.Equal(count, behind.Count);
        }
    }

    [Fact]
    public void What_has_gone_fades_where_it_stood()
    {
        var page = new Box("Page", new Canvas(), new Box("Paper", new Paper()) { Anchor = Anchor.Fill });
        _engine.Runtime.Scenes.Add(page);
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();
        var whole = Draw();
        Assert.True(whole > 200);
        // Comes before Destroy, while the paper is still there to leave an image. The fade lasts
        // one second, and Draw itself turns the engine by 0.1: after 0.1 seconds about 0.9 is
        // left, after 0.6 about 0.4, and after 1.2 nothing, not even a child of the page.
        Afterimage.Leave(page.Children[0], 1);
        page.Children[0].Destroy();
        Assert.InRange(Draw(), whole * 0.8, whole * 0.95);
        _engine.Turn(4);
        Assert.InRange(Draw(), whole * 0.3, whole * 0.5);
        _engine.Turn(5);
        Assert.Equal((0, 0), (Draw(), page.Children.Length));

        // How red its middle is.
        int Draw()
        {
            _engine.Turn();
            drawer.Draw(surface, null, SKColors.Black);
            using var pixels = surface.PeekPixels();
            // Orange has a red of 255 and the background 0, so red tells how much of the paper is
            // left.
            return pixels.GetPixelColor(270, 480).Red;
        }
    }

    private sealed class Paper : Painted
    {
        public bool WasPaintedAhead { get; private set; }

        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            // A canvas that records a picture belongs to no surface, which tells the two ways of
            // painting apart.
            WasPaintedAhead = canvas.Surface == null;
            using var paint = new SKPaint { Color = SKColors.Orange, IsAntialias = true };
            canvas.DrawCircle(area.MidX, area.MidY, area.Width / 3, paint);
        }
    }

    private sealed class Cover : Component, ICover
    {
        public bool CoversAll => true;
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
