using SkiaSharp;

namespace Brimvale;

/// <summary>What somebody sees who has been hit by magic.</summary>
public sealed class CirclingStars(float radius) : Component
{
    private const int Count = 5;
    private const float RoundSeconds = 1;

    protected override void Draw(Painter painter)
    {
        for (var i = 0; i < Count; i++)
        {
            var angle = (float)(Time.Now / RoundSeconds % 1 + (float)i / Count) * MathF.Tau;
            var (sin, cos) = MathF.SinCos(angle);
            // Those in front are nearer.
            var size = radius * (0.32f + 0.08f * sin);
            PictureLibrary.Draw(painter, "icons/star", SKRect.Create(radius * cos - size / 2, radius * 0.25f * sin - size / 2, size, size));
        }
    }
}
