using System.Numerics;
using SkiaSharp;

namespace Brimvale.Bench;

/// <summary>One loop over a finished list: a matrix and a picture each.</summary>
internal sealed class BarePictures : Component
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly List<Call> _calls = [];

    private readonly record struct Call(SKMatrix Matrix, SKImage Image, SKRect Source, SKRect Target);

    protected internal override void Draw(Painter painter)
    {
        if (_calls.Count == 0) Prepare(painter);
        var paint = PictureLibrary.Current.Paint(1);
        foreach (var call in _calls)
        {
            painter.Canvas.SetMatrix(call.Matrix);
            painter.Canvas.DrawImage(call.Image, call.Source, call.Target, Smooth, paint);
        }
    }

    private void Prepare(Painter painter)
    {
        var library = PictureLibrary.Current;
        for (var i = 0; i < CrowdScene.Characters; i++)
        {
            var file = FigureFile.Find(CrowdScene.Kinds[i % CrowdScene.Kinds.Length]);
            Add(painter, library.Get(file.Skins[file.Skin]), file.Scale, CrowdScene.PlaceOf(i, 10));
        }
        for (var i = 0; i < CrowdScene.Particles; i++) Add(painter, library.Get("icons/coin"), 0.8f, CrowdScene.PlaceOf(i, 15));
        for (var i = 0; i < CrowdScene.Labels; i++) AddText(painter, CrowdScene.TextOf(i), CrowdScene.PlaceOf(i, 6));
    }

    private void Add(Painter painter, Drawing drawing, float size, Vector2 place)
    {
        var raster = drawing.RasterFor(painter, size)!;
        var parts = drawing.Record.Parts;
        var places = new Matrix3x2[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var parent = parts[i].Parent < 0 ? Matrix3x2.CreateScale(size) * At(painter, place) : places[parts[i].Parent];
            places[i] = Matrix3x2.CreateRotation(parts[i].Turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(parts[i].Pivot) * parent;
            if (parts[i] is { Length: > 0, IsHidden: false })
                _calls.Add(new Call(Painter.ToSkia(places[i]), raster.Image, raster.Source(i), raster.Target(i)));
        }
    }

    private void AddText(Painter painter, string text, Vector2 place)
    {
        const int width = 160, height = 48;
        using var font = new SKFont(SKTypeface.FromFile(ContentFolder.File("font/BrimvaleDisplay.ttf")), 32 * painter.Scale);
        using var paint = new SKPaint { Color = SKColors.White };
        using var surface = SKSurface.Create(new SKImageInfo((int)(width * painter.Scale), (int)(height * painter.Scale)));
        surface.Canvas.DrawText(text, 4, 30 * painter.Scale, SKTextAlign.Left, font, paint);
        var image = surface.Snapshot();
        if (painter.Gpu != null) image = image.ToTextureImage(painter.Gpu);
        _calls.Add(new Call(Painter.ToSkia(At(painter, place)), image, new SKRect(0, 0, image.Width, image.Height), SKRect.Create(-width / 2, -height / 2, width, height)));
    }

    private static Matrix3x2 At(Painter painter, Vector2 place) =>
        Matrix3x2.CreateTranslation(new Vector2(place.X, -place.Y) * SceneObject.PixelsPerUnit) * painter.Matrix;
}
