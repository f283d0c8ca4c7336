using SkiaSharp;

namespace Brimvale;

/// <summary>Lets the players of the wagon's stage vanish behind its curtains.</summary>
public sealed class StageOpening : Component, IChildFrame, IDisposable
{
    private readonly SKPath _edge = Cut();

    public void BeginChildren(Painter painter)
    {
        painter.Canvas.Save();
        painter.Canvas.ClipPath(_edge, SKClipOperation.Intersect, true);
    }

    public void EndChildren(Painter painter) => painter.Canvas.Restore();

    public bool LetsThrough(Vector2 point) => false;

    public void Dispose() => _edge.Dispose();

    protected override void OnDestroyed() => Dispose();

    /// <summary>As the wagon is drawn, 900 wide.</summary>
    private static SKPath Cut()
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(-143, -168);
        builder.LineTo(110, -168);
        builder.LineTo(182, 0);
        builder.LineTo(254, 46);
        builder.LineTo(254, 190);
        builder.LineTo(-256, 190);
        builder.LineTo(-256, 46);
        builder.LineTo(-186, 0);
        builder.Close();
        return builder.Detach();
    }
}
