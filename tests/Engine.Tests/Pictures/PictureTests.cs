using System.Numerics;
using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class PictureTests : IDisposable
{
    private readonly EngineFixture _engine = new(540, 960);
    private readonly SKSurface _surface = SKSurface.Create(new SKImageInfo(540, 960));

    public void Dispose()
    {
        _surface.Dispose();
        _engine.Dispose();
    }

    private SKColor PixelAt(int x, int y)
    {
        using var picture = _surface.Snapshot();
        using var bitmap = SKBitmap.FromImage(picture);
        return bitmap.GetPixel(x, y);
    }

    private void Draw()
    {
        _surface.Canvas.Clear(SKColors.Transparent);
        using var drawer = new SceneDrawer();
        drawer.Draw(_surface);
    }

    [Fact]
    public void A_sprite_stands_with_its_ground_point_on_its_object()
    {
        var tree = _engine.Runtime.Scenes.Add(new SceneObject("Tree", new Sprite("world/tree")));
        Draw();
        Assert.NotEqual(0, PixelAt(270, 440).Alpha);
        Assert.Equal(0, PixelAt(270, 500).Alpha);

        tree.Position = new Vector2(0, -2);
        Draw();
        Assert.Equal(0, PixelAt(270, 440 - 70).Alpha);
        Assert.NotEqual(0, PixelAt(270, 440 + 86).Alpha);
    }

    [Fact]
    public void A_hit_sprite_flashes_white_for_a_moment()
    {
        var coin = new Sprite("icons/coin");
        _engine.Runtime.Scenes.Add(new SceneObject("Coin", coin));
        Draw();
        var gold = PixelAt(270, 480);
        coin.Flash.Show();
        Draw();
        Assert.True(PixelAt(270, 480).Blue > 200 && gold.Blue < 200);
        _engine.Turn();
        Draw();
        Assert.Equal(gold, PixelAt(270, 480));
    }

    [Fact]
    public void A_stretched_button_fills_its_area_and_keeps_its_corners()
    {
        _engine.Runtime.Scenes.Add(new Box("Button", new Image("interface/button-green")) { Size = new(800, 200) });
        _engine.Turn();
        Draw();
        var middle = PixelAt(270, 480);
        Assert.True(middle.Green > middle.Red && middle.Green > middle.Blue);
        Assert.NotEqual(0, PixelAt(270 - 195, 480).Alpha);
        Assert.NotEqual(0, PixelAt(270 + 195, 480).Alpha);
        Assert.Equal(0, PixelAt(270 - 199, 480 - 49).Alpha);
        Assert.Equal(0, PixelAt(270, 480 - 52).Alpha);
    }

    [Fact]
    public void An_unknown_picture_is_reported_once_and_draws_nothing()
    {
        _engine.Runtime.Scenes.Add(new SceneObject("None", new Sprite("icons/nothing"), new Sprite("icons/nothing")));
        Draw();
        Draw();
        Assert.Contains("icons/nothing", Assert.Single(_engine.Entries).Message);
    }

    [Fact]
    public void A_group_of_a_drawing_is_a_picture_of_its_own()
    {
        var library = PictureLibrary.Current;
        Assert.False(library.Get("fields/wheat-1/crop").IsMissing);
        Assert.True(library.Get("fields/wheat-1/crop").Bounds.Width < library.Get("fields/wheat-1").Bounds.Width);
    }
}
