namespace Brimvale;

public static class RendererExtensions
{
    /// <summary>No corner of the box lies outside the window.</summary>
    public static bool IsFullyVisibleFrom(this Box box, Screen screen) => CornersOn(box, screen) == 4;

    public static bool IsVisibleFrom(this Box box, Screen screen) => CornersOn(box, screen) > 0;

    private static int CornersOn(Box box, Screen screen)
    {
        var (matrix, area, count) = (box.ScreenMatrix, box.Area, 0);
        foreach (var corner in (ReadOnlySpan<Vector2>)[new(area.Left, area.Top), new(area.Right, area.Top), new(area.Left, area.Bottom), new(area.Right, area.Bottom)])
        {
            var pixel = Vector2.Transform(corner, matrix);
            if (pixel.X >= 0 && pixel.Y >= 0 && pixel.X <= screen.Width && pixel.Y <= screen.Height) count++;
        }
        return count;
    }
}
