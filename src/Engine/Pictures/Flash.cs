using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>The white moment of something that was hit.</summary>
public sealed class Flash
{
    private static readonly SKColorFilter white = SKColorFilter.CreateBlendMode(SKColors.White.WithAlpha(215), SKBlendMode.SrcATop);

    private double _until;

    public void Show(float seconds = 0.06f) => _until = Time.Now + seconds;

    internal SKColorFilter? Filter => _until > 0 && Time.Now < _until ? white : null;
}
