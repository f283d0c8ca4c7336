using SkiaSharp;

namespace Brimvale;

/// <summary>The king waits with the gold before his castle in the evening.</summary>
public static class EveningView
{
    /// <summary>What the dusk leaves of the land's colours.</summary>
    private static readonly SKColor dusk = new(0xff8c8ab0);

    public static Box Build()
    {
        var theme = KingdomTheme.Current;
        var castle = Land.BuildCastle(theme, new(0, 132));
        castle.Scale = new(0.85f);
        var king = new Figure("king");
        king.Size = 1.05f / king.SizeInPlay;
        king.Play("wave", loop: true);
        var glints = new Particles();
        var view = PictureWindow.Build("View", new SceneObject("Evening",
            new Box("Sky", new EveningSky()) { Size = new(860, 440) },
            new SceneObject("Hills", new Sprite(theme.World("hills-near")) { Tint = dusk }) { Position = new(-540, 50) },
            new SceneObject("Ground", new Sprite(theme.World("ground")) { Tint = dusk }) { Position = new(-540, 110) },
            castle,
            StartScene.Plant(theme.Folder + "pine", -370, 110, 1.2f), StartScene.Plant(theme.Folder + "pine", 372, 100, 1.3f),
            StartScene.Plant("gold-pile", -196, 196, 1.2f), StartScene.Plant("gold-pile", 196, 196, 1.2f),
            StartScene.Plant("chest-wood-open", -344, 196, 1.3f), StartScene.Plant("chest-golden-open", 344, 196, 1.3f),
            new SceneObject("King", king) { Position = new(6, 208) },
            new SceneObject("Glints", glints, new Glinting(glints, 0.5f, new(-320, 110), new(-170, 140), new(190, 150), new(330, 120), new(-230, 170)))));
        view.Height = 436;
        return view;
    }

    private sealed class EveningSky : Painted
    {
        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            using var paint = new SKPaint { IsAntialias = true };
            using var sky = SKShader.CreateLinearGradient(new SKPoint(0, area.Top), new SKPoint(0, area.Top + 330),
                [new(0xff4a3a9c), new(0xff9a5aa8), new(0xffe08a86)], SKShaderTileMode.Clamp);
            paint.Shader = sky;
            canvas.DrawRect(area, paint);
            Glow(canvas, new(0, -20), 330, new(0xc0ffc98a));
            Glow(canvas, new(290, -128), 130, new(0x70fff3c4));
            paint.Shader = null;
            paint.Color = new SKColor(0xfffff3c4);
            using var moon = SKPath.ParseSvgPathData("M306,-169A44,44 0 1 1 251,-108A56,56 0 0 0 306,-169Z");
            canvas.DrawPath(moon, paint);
            paint.Color = SKColors.White;
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-360, -170, 11), (-250, -125, 7), (-130, -186, 7), (150, -150, 8), (222, -184, 12), (364, -96, 8)])
                DrawStar(canvas, x, y, size, paint);
        }

        private static void Glow(SKCanvas canvas, SKPoint middle, float radius, SKColor colour)
        {
            using var light = SKShader.CreateRadialGradient(middle, radius, [colour, colour.WithAlpha(0)], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { IsAntialias = true, Shader = light };
            canvas.DrawCircle(middle, radius, paint);
        }

        private static void DrawStar(SKCanvas canvas, float x, float y, float size, SKPaint paint)
        {
            using var star = SKPath.ParseSvgPathData("M0,-1Q.15,-.15 1,0Q.15,.15 0,1Q-.15,.15 -1,0Q-.15,-.15 0,-1Z");
            canvas.Save();
            canvas.Translate(x, y);
            canvas.Scale(size);
            canvas.DrawPath(star, paint);
            canvas.Restore();
        }
    }
}
