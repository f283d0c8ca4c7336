using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>What a component draws with. The canvas already stands at the object, in design pixels, y down.</summary>
public sealed class Painter : IDisposable
{
    private readonly SKPaint _plain = new() { IsAntialias = true };
    private readonly SKRoundRect _round = new();

    /// <summary>The surface as painted so far, for backdrops.</summary>
    public SKSurface Surface { get; private set; } = null!;

    /// <summary>False while strokes are only recorded.</summary>
    internal bool HasSurface => Surface != null;

    /// <summary>Takes down what isn't painted yet, while the scene is only looked through.</summary>
    internal Preview? Preview { get; private set; }

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>Opacity of the object with all its parents.</summary>
    public float Alpha { get; private set; }

    /// <summary>Window pixels of one design pixel here: pictures are rasterised for it.</summary>
    public float Scale { get; private set; }

    /// <summary>From design pixels of the object to pixels of the window.</summary>
    public Matrix3x2 Matrix { get; private set; }

    /// <summary>The GPU's context when the window has one.</summary>
    public GRContext? Gpu { get; private set; }

    /// <summary>For finished pictures and whole layers: a paint that only carries an opacity. Good until the next call.</summary>
    public SKPaint Faded(float alpha) => Plain(SKColors.White, alpha);

    /// <summary>A paint of one colour with the object's opacity. Good until the next call.</summary>
    public SKPaint Plain(SKColor color) => Plain(color, Alpha);

    /// <summary>Cuts off what is drawn outside a rectangle with round corners, until the canvas is restored.</summary>
    public void ClipRound(SKRect area, float radius)
    {
        _round.SetRect(area, radius, radius);
        Canvas.ClipRoundRect(_round, SKClipOperation.Intersect, true);
    }

    private SKPaint Plain(SKColor color, float alpha)
    {
        _plain.Color = color.WithAlpha((byte)MathF.Round(Math.Clamp(alpha, 0, 1) * color.Alpha));
        return _plain;
    }

    /// <summary>True when a rectangle of the object lies at least partly within the picture and its clips.</summary>
    public bool Sees(SKRect area) => !Canvas.QuickReject(area);

    internal void Begin(SKSurface? surface, SKCanvas canvas, GRContext? gpu, Preview? preview = null)
    {
        Preview = preview;
        Surface = surface!;
        Canvas = canvas;
        Gpu = gpu;
    }

    internal void Stand(in Matrix3x2 matrix, float alpha)
    {
        Matrix = matrix;
        Alpha = alpha;
        Scale = MathF.Sqrt(MathF.Abs(matrix.GetDeterminant()));
        Canvas.SetMatrix(ToSkia(matrix));
    }

    public void Dispose()
    {
        _plain.Dispose();
        _round.Dispose();
    }

    public static SKMatrix ToSkia(in Matrix3x2 m) => new(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1);
}

/// <summary>A component that frames what its object's children draw: a clip, a group faded as one.</summary>
public interface IChildFrame
{
    void BeginChildren(Painter painter);

    void EndChildren(Painter painter);

    /// <summary>Whether a touch here (design pixels of the object) can reach the children.</summary>
    bool LetsThrough(Vector2 point);
}
