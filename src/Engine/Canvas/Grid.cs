using System.Numerics;

namespace Brimvale.Engine;

/// <summary>Boxes in columns of equal width; each line is as high as its highest box.</summary>
public class Grid(string name, params ReadOnlySpan<ISceneItem?> items) : Box(name, items)
{
    /// <summary>How many stand side by side; 0 for as many as fit with <see cref="CellWidth"/>.</summary>
    public int Columns { get; init; }

    /// <summary>The least width of a cell when the number of columns is free.</summary>
    public float CellWidth { get; init; } = 300;

    public Vector2 Spacing { get; init; }

    protected override Vector2 Measure(float width)
    {
        if (!float.IsFinite(width)) width = Math.Max(Columns, 1) * (CellWidth + Spacing.X) - Spacing.X;
        return Vector2.Max(new Vector2(width, Walk(width, false)), OwnContent(width));
    }

    protected override void ArrangeChildren()
    {
        Walk(Inside.Width, true);
        foreach (var child in Children)
            if (child is Box { Active: true, Floats: true } box) box.HoldOn(Inside);
    }

    /// <summary>Goes through the lines, puts the boxes into their cells if asked to, and tells the whole height.</summary>
    private float Walk(float width, bool places)
    {
        var columns = Columns > 0 ? Columns : Math.Max(1, (int)((width + Spacing.X) / (CellWidth + Spacing.X)));
        var cell = (width - (columns - 1) * Spacing.X) / columns;
        var top = 0f;
        for (var first = 0; first < Children.Length;)
        {
            var height = 0f;
            var next = first;
            for (var column = 0; next < Children.Length && column < columns; next++)
            {
                if (!TakesPart(Children[next])) continue;
                height = Math.Max(height, ((Box)Children[next]).NaturalSize(cell).Y);
                column++;
            }
            if (places) PlaceLine(first, next, top, new Vector2(cell, height));
            if (height > 0) top += height + Spacing.Y;
            first = next;
        }
        return Math.Max(0, top - Spacing.Y);
    }

    private void PlaceLine(int first, int next, float top, Vector2 cell)
    {
        var left = Inside.Left;
        for (var i = first; i < next; i++)
        {
            if (!TakesPart(Children[i])) continue;
            var box = (Box)Children[i];
            var size = new Vector2(float.IsNaN(box.Width) ? cell.X : box.Width, float.IsNaN(box.Height) ? cell.Y : box.Height);
            box.Take(new Vector2(left, Inside.Top + top) + (cell - size) / 2, size);
            left += cell.X + Spacing.X;
        }
    }
}
