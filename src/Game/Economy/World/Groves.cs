namespace Brimvale;

/// <summary>Trees and clearings beside the roads, as far as a wide window shows; draws only those within the picture.</summary>
public sealed class Groves(KingdomTheme theme) : Component
{
    private const float Row = 498;
    private const float Column = 370;

    /// <summary>Between these the fields and roads lie free.</summary>
    private const float Left = -135;
    private const float Right = 1215;

    /// <summary>Below the hills.</summary>
    private const float Top = 150;

    private static readonly string[] groves = ["grove-1", "grove-2", "grove-3"];
    private static readonly string[] clearing = ["tuft", "bush", "tuft", "tree"];

    private readonly Drawing?[] _groves = new Drawing?[groves.Length];
    private readonly Drawing?[] _clearing = new Drawing?[clearing.Length];

    protected override void Draw(Painter painter)
    {
        var seen = painter.Canvas.LocalClipBounds;
        var first = Math.Max(0, (int)MathF.Floor((seen.Top - Top) / Row) - 1);
        var last = (int)MathF.Ceiling((seen.Bottom - Top) / Row) + 1;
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
        var y = Top + row * Row + (column % 2 == 0 ? Row / 2 : 0) + (chance >> 8) % 130;
        x += (chance >> 16) % 60 * MathF.Sign(column);
        var kind = (int)(chance % 5);
        if (kind < groves.Length)
        {
            Get(_groves, groves, kind).Draw(painter, 1, new Vector2(x, y));
            return;
        }
        for (var i = 0; i < clearing.Length - (kind - groves.Length); i++)
            Get(_clearing, clearing, i).Draw(painter, 1, new Vector2(x - 110 + i * 74, y - 120 + (chance >> (i * 5)) % 230));
    }

    private Drawing Get(Drawing?[] drawings, string[] names, int index) => drawings[index] ??= PictureLibrary.Current.Get(theme.World(names[index]));

    /// <summary>As good as random, but the same for a place whenever it is drawn.</summary>
    public static uint Chance(int row, int column)
    {
        var chance = (uint)(row * 73856093) ^ (uint)(column * 19349663);
        chance = (chance ^ (chance >> 13)) * 0x5bd1e995;
        return chance ^ (chance >> 15);
    }
}
