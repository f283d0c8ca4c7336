using SkiaSharp;

namespace Brimvale;

/// <summary>Darkens towards its lower edge, so that what stands there can be read.</summary>
public sealed class Dusk : Component, IDisposable
{
    private readonly SKPaint _paint = new()
    {
        Shader = SKShader.CreateLinearGradient(
            new SKPoint(0, 0), new SKPoint(0, 1), [new SKColor(0x00231048), new SKColor(0xb0231048), new SKColor(0xf01b0d3c)], [0, 0.45f, 1], SKShaderTileMode.Clamp),
    };

    protected override void Draw(Painter painter)
    {
        var area = ((Box)Object).Area;
        var canvas = painter.Canvas;
        canvas.Save();
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(area.Width, area.Height);
        canvas.DrawRect(0, 0, 1, 1, _paint);
        canvas.Restore();
    }

    protected override void OnDestroyed() => Dispose();

    public void Dispose() => _paint.Dispose();
}
