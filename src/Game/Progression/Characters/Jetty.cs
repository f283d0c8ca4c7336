using SkiaSharp;

namespace Brimvale;

/// <summary>The view from the harbour over the sea to another kingdom.</summary>
internal static class Jetty
{
    private const float Horizon = 690;

    public static Box Build(PrestigeConfig kingdom)
    {
        var theme = KingdomTheme.Of(kingdom);
        var scene = new Box("Scene",
            new SceneObject("Sky", new Tiles(theme.World("sky"), new(1080, 0))) { Position = new(0, 50), Scale = new(1, 1.9f) },
            new SceneObject("Rays", new Sunrays { Radius = 2200, Speed = 1.5f, IsPale = true }) { Position = new(540, 560) },
            StartScene.Cloud("cloud-long", 250, 1.3f, 9, 200), StartScene.Cloud("cloud", 300, 1.1f, 13, 900), StartScene.Cloud("cloud-small", 540, 1, 6, 90))
        { Size = new(1080, 1920), Pivot = Vector2.Zero, Anchor = Anchor.Top };
        return new Box("View", scene,
            new Box("Water", new Sea(), new Waves()) { Anchor = Anchor.Fill, Margin = new Margin(0, Horizon, 0, 0) },
            new Box("Beyond",
                new SceneObject("Island", new Sprite(theme.Island), new Bobbing(4, 3)) { Position = new(560, 690), Scale = new(2.3f) },
                Fish(130, 1010), Fish(470, 1090), Fish(900, 1210),
                new SceneObject("Boat", new Sprite("world/sail-boat"), new Crossing()) { Position = new(0, 1060), Scale = new(1.3f) })
            { Size = new(1080, 1920), Pivot = Vector2.Zero, Anchor = Anchor.Top },
            new Box("Planks", new Planks()) { Anchor = Anchor.FillBottom, Height = 370 },
            new Box("Goods",
                new SceneObject("Apples", new Sprite("world/fruit-basket")) { Position = new(150, -130), Scale = new(1.5f) },
                new SceneObject("Hen", new Sprite("world/hen"), new Pecking(3)) { Position = new(390, -110), Scale = new(1.7f) })
            { Anchor = Anchor.Bottom, Size = new(1080, 0) })
        { Anchor = Anchor.Fill };
    }

    private static SceneObject Fish(float x, float y) => new("Fish", new Sprite("world/fish"), new Bobbing(6, 3, x / 1000)) { Position = new(x, y) };

    /// <summary>From one edge to the other in twenty seconds.</summary>
    private sealed class Crossing : Component
    {
        private const float Seconds = 20;

        protected override void OnFrame() =>
            Object.Position = new(float.Lerp(1300, -220, (float)((Time.Real / Seconds + 0.72) % 1)), 1060 + 5 * MathF.Sin((float)(Time.Real * 1.8 % 1000)));
    }

    private sealed class Planks : Painted
    {
        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            using var wood = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Bottom), [new(0xffd0925a), new(0xff925c33)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = wood };
            canvas.DrawRect(area, paint);
            paint.Shader = null;
            (paint.Color, paint.StrokeWidth) = (new SKColor(0x667a4526), 5);
            for (var x = area.MidX - 5 * 150 + 40; x < area.Right; x += 150) canvas.DrawLine(x, area.Top, x, area.Bottom, paint);
            canvas.DrawLine(area.Left, area.Top + 110, area.Right, area.Top + 110, paint);
            canvas.DrawLine(area.Left, area.Top + 240, area.Right, area.Top + 240, paint);
            (paint.Color, paint.StrokeWidth) = (Tone.Outline, 12);
            canvas.DrawLine(area.Left, area.Top, area.Right, area.Top, paint);
        }
    }
}
