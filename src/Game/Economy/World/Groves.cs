namespace Brimvale;

/// <summary>Trees beside the roads, as far as a wide window shows; draws only those within the picture.</summary>
public sealed class Groves(KingdomTheme theme) : Component
{
    private const float Row = 498;
    private const float Column = 320;
    private const int Kinds = 3;

    /// <summary>Between these the fields and roads lie free.</summary>
    private const float Left = -170;
    private const float Right = 1250;

    private readonly Drawing?[] _drawings = new Drawing?[Kinds];

    protected override void Draw(Painter painter)
    {
        var seen = painter.Canvas.LocalClipBounds;
        var first = Math.Max(0, (int)MathF.Floor(seen.Top / Row) - 1);
        var last = (int)MathF.Ceiling(seen.Bottom / Row) + 1;
        for (var row = first; row <= last; row++)
        {
            for (var column = 0; Left - column * Column > seen.Left - Column; column++) Draw(painter, row, -1 - column, Left - column * Column);
            for (var column = 0; Right + column * Column < seen.Right + Column; column++) Draw(painter, row, 1 + column, Right + column * Column);
        }
    }

    /// <summary>Every place has its own kind of grove and its own irregularity, the same in every picture.</summary>
    private void Draw(Painter painter, int row, int column, float x)
    {
        var chance = Chance(row, column);
        var kind = (int)(chance % Kinds);
        var drawing = _drawings[kind] ??= PictureLibrary.Current.Get(theme.World($"grove-{kind + 1}"));
        var y = row * Row + (column % 2 == 0 ? Row / 2 : 0) + (chance >> 8) % 90;
        drawing.Draw(painter, 1, new Vector2(x + (chance >> 16) % 40 * MathF.Sign(column), y));
    }

    /// <summary>As good as random, but the same for a place whenever it is drawn.</summary>
    public static uint Chance(int row, int column)
    {
        var chance = (uint)(row * 73856093) ^ (uint)(column * 19349663);
        chance = (chance ^ (chance >> 13)) * 0x5bd1e995;
        return chance ^ (chance >> 15);
    }
}
