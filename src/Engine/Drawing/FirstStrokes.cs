using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// Draws a spot of every kind, one a frame, and all letters. A graphics card prepares itself for each kind when it first meets it, and that takes
/// longer than a picture may. Stands where something else covers the spots, in a scene that can wait.
/// </summary>
public sealed class FirstStrokes : Component
{
    private static readonly SKRect smallSpot = new(0.3f, 0.3f, 12.6f, 12.6f);

    private static readonly Action<Painter>[] kinds =
    [
        static painter => PrepareLetters(painter.Scale),
        static painter => BlurBackdrop.Take(painter).Dispose(),
        static painter => painter.Canvas.DrawRect(smallSpot, painter.Plain(SKColors.White)),
        static painter => painter.Canvas.DrawRect(SKRect.Create(4, 4), painter.Plain(SKColors.White)),
        static painter => painter.Canvas.DrawCircle(8, 8, 6, painter.Plain(SKColors.White)),
        static painter => painter.Canvas.DrawRoundRect(smallSpot, 4, 4, painter.Plain(SKColors.White)),
        DrawPath,
        static painter => PictureLibrary.Draw(painter, "icons/coin", smallSpot, SKColors.Gold),
        static painter => PictureLibrary.Draw(painter, "icons/coin", smallSpot),
        static painter => Within(painter, static (clipped, spot) => clipped.Canvas.ClipRect(spot, SKClipOperation.Intersect, true)),
        static painter => Within(painter, static (clipped, spot) => clipped.ClipRound(spot, 3)),
    ];

    private long _first;

    protected internal override void OnStarted() => _first = Runtime.Current.Time.FrameCount + 1;

    protected internal override void Draw(Painter painter)
    {
        var kind = Runtime.Current.Time.FrameCount - _first;
        if (kind >= 0 && kind < kinds.Length && painter.HasSurface) kinds[kind](painter);
    }

    private static void PrepareLetters(float scale) => Task.Run(() => Face.Prepare(scale));

    private static void DrawPath(Painter painter)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        builder.QuadTo(14, 2, 9, 13);
        builder.QuadTo(6, 4, 0, 0);
        using var path = builder.Detach();
        painter.Canvas.DrawPath(path, painter.Plain(SKColors.White));
    }

    private static void Within(Painter painter, Action<Painter, SKRect> clip)
    {
        painter.Canvas.Save();
        clip(painter, new SKRect(2.4f, 2.4f, 9.7f, 9.7f));
        PictureLibrary.Draw(painter, "icons/coin", smallSpot);
        painter.Canvas.Restore();
    }
}
