using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class LabelTests : IDisposable
{
    private readonly EngineFixture _engine = new(400, 200);

    private Runtime Game => _engine.Runtime;

    public void Dispose() => _engine.Dispose();

    [Theory]
    [InlineData("Plain", "Plain")]
    [InlineData("a <b>b</b><br>c", "a |b:b|br|c")]
    [InlineData("<color=#ff0000>red<size=50%>small</size></color> x", "red:#ffff0000|small:#ffff0000:20| x")]
    [InlineData("<sprite=2> 5 < 6 <unknown> <color=nothing>", "2| 5 < 6 <unknown> <color=nothing>")]
    [InlineData("open <b", "open <b")]
    public void Markup_becomes_runs(string text, string expected)
    {
        var runs = Markup.Read(text, 40).Select(run =>
            run.EndsLine ? "br" : run.Sprite >= 0 ? $"{run.Sprite}" :
            run.Text + (run.Style.Bold ? ":b" : "") + (run.Style.Color is { } color ? $":{color}" : "") + (run.Style.Size != 40 ? $":{run.Style.Size}" : ""));
        Assert.Equal(expected, string.Join('|', runs));
    }

    [Fact]
    public void Letters_are_kerned_and_long_words_shrink_instead_of_breaking()
    {
        float Width(string text) => new TextLayout(Face.Current, text, 100, true, _ => 1).Natural.X;
        Assert.True(Width("To") < Width("T") + Width("o") - 2);

        var layout = new TextLayout(Face.Current, "Alle Donaudampfschifffahrtsgesellschaften", 40, true, _ => 1);
        layout.Flow(300, 200, true, TextAlign.Centre);
        Assert.InRange(layout.Width * layout.Scale, 280, 300.5f);
        Assert.True(layout.Height * layout.Scale <= 200);
        Assert.Equal(2, layout.Placed.Select(piece => piece.Place.Y).Distinct().Count());

        layout = new TextLayout(Face.Current, "Centred lines are about as long as each other", 40, true, _ => 1);
        layout.Flow(layout.Natural.X * 0.9f, 400, true, TextAlign.Centre);
        Assert.True(layout.Width < layout.Natural.X * 0.7f);
    }

    [Fact]
    public void A_resting_label_draws_without_allocating_and_shows_a_new_text()
    {
        var label = new Label("12,345", 60);
        Game.Scenes.Add(new Box("Canvas", new Engine.Canvas(), new Box("Label", label)));
        using var surface = SKSurface.Create(new SKImageInfo(400, 200));
        using var drawer = new SceneDrawer();
        for (var i = 0; i < 40; i++) Draw();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++) Draw();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 99);

        var old = Picture();
        label.Text = "1";
        Assert.NotEqual(old, Picture());

        void Draw()
        {
            Game.Turn(1 / 60f);
            surface.Canvas.Clear();
            drawer.Draw(surface);
        }

        byte[] Picture()
        {
            Draw();
            using var image = surface.Snapshot();
            using var pixels = image.PeekPixels();
            return pixels.GetPixelSpan().ToArray();
        }
    }
}
