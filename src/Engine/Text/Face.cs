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

    private const string Letters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789.,:!?'/+%äöüß";

    /// <summary>Room for all letters in all sizes; drawn anew they take fifty times as long.</summary>
    private const long CacheBytes = 32 << 20;

    /// <summary>The most usual come first.</summary>
    private static readonly float[] usualSizes = [34, 30, 40, 38, 28, 32, 44, 36, 46, 42];

    // A file that was cut off has lost its name.
    private static readonly Lazy<SKTypeface> shared = new(() =>
        SKTypeface.FromFile(ContentFolder.File("font/BrimvaleDisplay.ttf")) is { FamilyName.Length: > 0 } font
            ? font
            : throw new InvalidDataException("The font content/font/BrimvaleDisplay.ttf beside the program is missing or damaged."));

    private readonly SKShaper _shaper = new(shared.Value);
    private readonly Dictionary<(float, bool), SKFont> _fonts = [];

    public static Face Current => Runtime.Current.Services.Get<Face>();

    /// <exception cref="InvalidDataException">The game would be without words.</exception>
    public static void Read() => _ = shared.Value;

    /// <summary>Draws every letter once as labels do, on any thread, so that the first label of a screen is as quick as the next.</summary>
    public static void Prepare(float scale)
    {
        SKGraphics.SetFontCacheLimit(CacheBytes);
        using var face = new Face();
        using var surface = SKSurface.Create(new SKImageInfo((int)(3600 * scale), (int)(100 * scale)));
        foreach (var size in usualSizes)
        {
            var layout = new TextLayout(face, Letters, size, false, static _ => 1);
            // Letters are kept for each quarter of a pixel at which they can stand.
            for (var quarter = 0; quarter < 4; quarter++)
            {
                surface.Canvas.SetMatrix(SKMatrix.CreateScaleTranslation(scale, scale, quarter / 4f, 0));
                TextPainter.Paint(surface.Canvas, layout, TextStyle.Outlined, size);
                TextPainter.Paint(surface.Canvas, layout, TextStyle.Plain, size);
            }
        }
    }

    public SKFont Font(float size, bool bold)
    {
        if (_fonts.TryGetValue((size, bold), out var font)) return font;
        // Rounded widths would spread the text.
        return _fonts[(size, bold)] = new SKFont(shared.Value, size)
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
