namespace Brimvale;

/// <summary>Clouds that drift over the hills and come back on the other side.</summary>
public sealed class Clouds : Component
{
    private static readonly (string Picture, float X, float Y, float Speed)[] clouds =
    [
        ("cloud", 880, 200, 9), ("cloud-small", 690, 158, 6), ("cloud-long", 250, 214, 7.5f), ("cloud-small", 1290, 230, 6.5f),
        ("cloud", 1700, 150, 8), ("cloud-long", 2100, 205, 7), ("cloud-small", 2450, 120, 5.5f),
    ];

    private readonly Drawing?[] _drawings = new Drawing?[clouds.Length];

    protected override void Draw(Painter painter)
    {
        var seen = painter.Canvas.LocalClipBounds;
        if (seen.Top > 300) return;
        // Far enough for the widest window, so that none appears or goes within the picture.
        var way = MathF.Max(2700, seen.Width + 400);
        for (var i = 0; i < clouds.Length; i++)
        {
            var (picture, x, y, speed) = clouds[i];
            x = (float)((x + Time.Now * speed + 200 - seen.Left) % way) - 200 + seen.Left;
            (_drawings[i] ??= PictureLibrary.Current.Get("world/" + picture)).Draw(painter, 1, new Vector2(x, y));
        }
    }
}
