namespace Brimvale;

/// <summary>Trees at both sides of the battlefield, as far as a wide window shows. They fall together.</summary>
public sealed class TreeRow(KingdomTheme theme, int row) : Component
{
    private const float First = 500;
    private const float Distance = 250;
    private const float Height = 300;
    private const float FallSeconds = 0.7f;

    private readonly Drawing?[] _drawings = new Drawing?[2];
    private float _fallen;

    public bool IsFalling { get; private set; }

    public void Fall(Action down)
    {
        IsFalling = true;
        Object.Value(0, 1, FallSeconds, value => _fallen = value).With(Ease.OutBounce).Then(() => Object.Fade(0, 0.3f).Then(down));
    }

    protected override void Draw(Painter painter)
    {
        var seen = painter.Canvas.LocalClipBounds;
        if (seen.Top > Height || seen.Bottom < -Height) return;
        for (var i = 0; First + i * Distance < MathF.Max(seen.Right, -seen.Left) + Distance; i++)
        {
            Draw(painter, i, 1);
            Draw(painter, i, -1);
        }
    }

    private void Draw(Painter painter, int column, int side)
    {
        var chance = Groves.Chance(row, column * side + side);
        // The first ones line the battlefield; behind them it is a forest, with clearings.
        if (column > 0 && (chance >> 20) % 5 == 0) return;
        var kind = (int)(chance & 1);
        var drawing = _drawings[kind] ??= PictureLibrary.Current.Get(theme.World(kind == 0 ? "tree" : "pine"));
        var place = new Vector2(side * (First + column * Distance + (chance >> 4) % (column == 0 ? 70u : 150u)), (chance >> 12) % 150 - 90f);
        var size = 1 + (chance >> 8) % 4 * 0.1f;
        if (_fallen == 0)
        {
            drawing.Draw(painter, size, place);
            return;
        }
        painter.Canvas.Save();
        painter.Canvas.Translate(place.X, place.Y);
        painter.Canvas.RotateDegrees(side * 84 * _fallen);
        drawing.Draw(painter, size, Vector2.Zero);
        painter.Canvas.Restore();
    }
}
