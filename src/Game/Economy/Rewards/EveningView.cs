using SkiaSharp;

namespace Brimvale;

/// <summary>The king waits with the gold before his castle in the evening.</summary>
public static class EveningView
{
    public static Box Build()
    {
        var king = new Figure("king");
        king.Size = 1.05f / king.SizeInPlay;
        king.Play("wave", loop: true);
        var glints = new Particles();
        var view = PictureWindow.Build("View", new SceneObject("Evening",
            new Box("Sky", new EveningSky()) { Size = new(860, 440) },
            new SceneObject("Castle", new Sprite("world/castle")) { Position = new(0, 128), Scale = new(0.76f) },
            Thing("pine", -370, 110, 1.2f), Thing("pine", 372, 100, 1.3f),
            Thing("gold-pile", -196, 196, 1.2f), Thing("gold-pile", 196, 196, 1.2f),
            Thing("chest-wood-open", -344, 196, 1.3f), Thing("chest-golden-open", 344, 196, 1.3f),
            new SceneObject("King", king) { Position = new(6, 208) },
            new SceneObject("Glints", glints, new Glinting(glints, new(-320, 110), new(-170, 140), new(190, 150), new(330, 120), new(-230, 170)))));
        view.Height = 436;
        return view;
    }

    private static SceneObject Thing(string picture, float x, float y, float size) =>
        new(picture, new Sprite("world/" + picture)) { Position = new(x, y), Scale = new(size) };

    private sealed class Glinting(Particles particles, params Vector2[] places) : Component
    {
        protected override void OnEnabled() => StartRoutine(Glint());

        private IEnumerator<Wait> Glint()
        {
            for (var next = 0; ; next = (next + 3) % places.Length)
            {
                particles.Glint(places[next]);
                yield return Wait.Seconds(0.5f);
            }
        }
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
            paint.Shader = null;
            paint.Color = new SKColor(0xfffff3c4);
            canvas.DrawCircle(290, -128, 44, paint);
            using var shade = new SKPaint { IsAntialias = true, Shader = sky };
            canvas.DrawCircle(270, -140, 40, shade);
            paint.Color = SKColors.White;
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-360, -170, 5), (-250, -125, 3), (-130, -186, 3), (150, -150, 4), (230, -180, 5), (364, -100, 3)])
                canvas.DrawCircle(x, y, size, paint);
            paint.Color = new SKColor(0xff4f8f6a);
            canvas.DrawOval(-230, 150, 380, 90, paint);
            paint.Color = new SKColor(0xff3f8052);
            canvas.DrawOval(180, 210, 620, 130, paint);
        }
    }
}
