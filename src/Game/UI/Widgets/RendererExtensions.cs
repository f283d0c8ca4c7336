namespace Brimvale;

public static class RendererExtensions
{
    /// <summary>No part of the box lies outside the window. For boxes that stand upright.</summary>
    public static bool IsFullyVisibleFrom(this Box box, Screen screen)
    {
        var (matrix, area) = (box.ScreenMatrix, box.Area);
        var (start, end) = (Vector2.Transform(new(area.Left, area.Top), matrix), Vector2.Transform(new(area.Right, area.Bottom), matrix));
        return start.X >= 0 && start.Y >= 0 && end.X <= screen.Width && end.Y <= screen.Height;
    }
}
