using System.Numerics;
using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly EngineFixture _engine = new(540, 960);

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Every_coin_arrives_once_even_when_there_are_too_many()
    {
        var particles = _engine.Add(new Particles());
        var arrived = 0;
        particles.Fly("icons/coin", Vector2.Zero, new Vector2(0, -500), 400, () =>
        {
            arrived++;
            particles.Glint(Vector2.Zero);
        });
        _engine.Turn(200);
        Assert.Equal(400, arrived);
        _engine.Turn(10);
        Assert.Equal(0, particles.Count);
    }

    [Fact]
    public void A_place_is_found_across_the_world_and_the_interface()
    {
        var particles = new Particles();
        _engine.Runtime.Scenes.Add(new Box("Canvas", new Canvas(), new SceneObject("Layer", particles)));
        var field = _engine.Runtime.Scenes.Add(new SceneObject("Field") { Position = new Vector2(1, 2) });
        var place = particles.PlaceOf(field);
        Assert.Equal(SceneObject.PixelsPerUnit, place.X, 0.01f);
        Assert.Equal(-2 * SceneObject.PixelsPerUnit, place.Y, 0.01f);
    }

    [Fact]
    public void A_backdrop_keeps_the_dimmed_picture_of_the_moment_it_was_shown()
    {
        var coin = _engine.Runtime.Scenes.Add(new SceneObject("Coin", new Sprite("icons/coin")) { Scale = new Vector2(8) });
        var seen = _engine.Runtime.Scenes.Add(new SceneObject("World", new Seen())).Get<Seen>()!;
        var backdrop = _engine.Runtime.Scenes.Add(new Box("Canvas", new Canvas(), new BlurBackdrop()));
        using var surface = SKSurface.Create(new SKImageInfo(540, 960));
        using var drawer = new SceneDrawer();

        SKColor Middle()
        {
            surface.Canvas.Clear(SKColors.White);
            drawer.Draw(surface);
            using var picture = surface.Snapshot();
            using var bitmap = SKBitmap.FromImage(picture);
            return bitmap.GetPixel(270, 400);
        }

        var gold = Middle();
        Assert.True(gold.Red > gold.Blue && gold.Red < 200);
        coin.Active = false;
        Assert.Equal(gold, Middle());
        Assert.Equal(1, seen.Count);
        backdrop.Active = false;
        Assert.Equal(SKColors.White, Middle());
        backdrop.Active = true;
        Assert.NotEqual(gold, Middle());
    }

    private sealed class Seen : Component
    {
        public int Count { get; private set; }

        protected internal override void Draw(Painter painter) => Count++;
    }
}
