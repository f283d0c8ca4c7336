using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>Paints flowed text: first the outlines of all letters, then their faces, so that none cuts into its neighbour.</summary>
internal static class TextPainter
{
    /// <summary>A second copy of the outline lies this much lower.</summary>
    private const float Drop = 0.06f;

    /// <summary>A thick stroke alone leaves holes in small letters; thinner ones below it close them.</summary>
    private static readonly float[] passes = [0.35f, 0.7f, 1];

    public static float Margin(TextStyle style, float size) => size * (style.Outline / 2 + Drop) + 2;

    public static void Paint(SKCanvas canvas, TextLayout layout, TextStyle style, float size)
    {
        if (style.Outline > 0) PaintOutline(canvas, layout, style, size);
        using var paint = new SKPaint { IsAntialias = true };
        foreach (var (piece, place) in layout.Placed)
        {
            if (piece.Glyphs.Length == 0) continue;
            using var blob = Build(layout.Face, [new PlacedPiece(piece, place)]);
            paint.Color = piece.Run.Style.Color ?? style.Color;
            canvas.DrawText(blob, 0, 0, paint);
        }
    }

    private static void PaintOutline(SKCanvas canvas, TextLayout layout, TextStyle style, float size)
    {
        using var blob = Build(layout.Face, layout.Placed);
        if (blob == null) return;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = style.OutlineColor,
            Style = SKPaintStyle.StrokeAndFill,
            StrokeJoin = SKStrokeJoin.Round,
        };
        foreach (var part in passes)
        {
            paint.StrokeWidth = size * style.Outline * part;
            canvas.DrawText(blob, 0, 0, paint);
        }
        canvas.DrawText(blob, 0, size * Drop, paint);
    }

    private static SKTextBlob? Build(Face face, List<PlacedPiece> pieces)
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var (piece, place) in pieces)
        {
            if (piece.Glyphs.Length == 0) continue;
            var run = builder.AllocatePositionedRun(face.Font(piece.Run.Style.Size, piece.Run.Style.Bold), piece.Glyphs.Length);
            run.SetGlyphs(piece.Glyphs);
            for (var i = 0; i < piece.Places.Length; i++) run.Positions[i] = piece.Places[i] + place;
        }
        return builder.Build();
    }
}
