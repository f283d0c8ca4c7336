using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A drawing as an image of its own, for what lies outside the game's window.</summary>
public static class StillPicture
{
    /// <summary>In the middle of a clear square. For drawings without parts that move.</summary>
    public static SKBitmap Make(string name, int size)
    {
        var drawing = ArtFile.Current.Find(name) ?? throw new ArgumentException($"There is no picture '{name}'.", nameof(name));
        var bitmap = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(size / MathF.Max(drawing.Bounds.Width, drawing.Bounds.Height));
        canvas.Translate(-drawing.Bounds.MidX, -drawing.Bounds.MidY);
        foreach (var part in drawing.Parts.Where(part => part.Length > 0))
        {
            using var picture = ArtFile.Current.Read(part);
            canvas.DrawPicture(picture);
        }
        return bitmap;
    }
}
