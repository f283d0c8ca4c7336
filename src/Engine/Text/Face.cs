using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Brimvale.Engine;

/// <summary>The game's own lettering: its fonts by size and the places of its letters, kerned.</summary>
internal sealed class Face : IDisposable
{
    public const float Ascent = 0.96f;
    public const float LineHeight = 1.22f;

    /// <summary>Half the height of capitals, which stand midway in the line.</summary>
    public const float Middle = 0.35f;

    /// <summary>Below this size letters stand a little apart.</summary>
    private const float SmallSize = 30;
    private const float SmallTracking = 0.02f;

    private static readonly Lazy<SKTypeface> Shared = new(() =>
        SKTypeface.FromFile(ContentFolder.File("font/BrimvaleDisplay.ttf"))
        ?? throw new FileNotFoundException("The font content/font/BrimvaleDisplay.ttf is missing beside the program."));

    private readonly SKShaper _shaper = new(Shared.Value);
    private readonly Dictionary<(float, bool), SKFont> _fonts = [];

    public static Face Current => Runtime.Current.Services.Get<Face>();

    public SKFont Font(float size, bool bold)
    {
        if (_fonts.TryGetValue((size, bold), out var font)) return font;
        // Rounded widths would spread the text.
        return _fonts[(size, bold)] = new SKFont(Shared.Value, size)
        {
            Hinting = SKFontHinting.None,
            LinearMetrics = true,
            Subpixel = true,
            Edging = SKFontEdging.Antialias,
            Embolden = bold,
        };
    }

    public SKShaper.Result Shape(string text, in TextRunStyle style)
    {
        using var buffer = new Buffer();
        buffer.AddUtf16(text);
        buffer.GuessSegmentProperties();
        return _shaper.Shape(buffer, Font(style.Size, style.Bold));
    }

    public static float Tracking(float size) => size < SmallSize ? size * SmallTracking : 0;

    public void Dispose()
    {
        _shaper.Dispose();
        foreach (var font in _fonts.Values) font.Dispose();
    }
}
