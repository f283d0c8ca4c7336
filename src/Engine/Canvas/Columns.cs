using System.Numerics;

namespace Brimvale.Engine;

/// <summary>
/// Boxes below each other, like a <see cref="Column"/>; where the room is wide, in several columns that are about as high as each other.
/// </summary>
public class Columns(string name, params ReadOnlySpan<ISceneItem?> items) : Column(name, items)
{
    /// <summary>Anything lower is a headline, which doesn't stand last in its column.</summary>
    private const float Headline = 90;

    private readonly List<(Box Box, float Height)> _boxes = [];

    /// <summary>No column is wider.</summary>
    public float Widest { get; init; } = 1032;

    /// <summary>From this width on there is another column.</summary>
    public float Narrowest { get; init; } = 980;

    /// <summary>So many of the first boxes stand above all columns, in their middle.</summary>
    public int Heads { get; set; }

    protected override Vector2 Measure(float width) => float.IsFinite(width) ? new Vector2(width, Arrange(width, false)) : base.Measure(width);

    protected override void ArrangeChildren()
    {
        Arrange(Inside.Width, true);
        foreach (var child in Children)
            if (child is Box { Active: true, Floats: true } box) box.HoldOn(Inside);
    }

    /// <summary>Finds the lowest columns that hold everything, puts the boxes into them if asked to, and tells how high they are.</summary>
    private float Arrange(float room, bool places)
    {
        _boxes.Clear();
        var (number, top) = (0, 0f);
        foreach (var child in Children)
        {
            var isHead = number++ < Heads;
            if (!TakesPart(child)) continue;
            if (isHead) top += ArrangeHead((Box)child, Math.Min(Widest, room), top, places) + Spacing;
            else _boxes.Add(((Box)child, 0));
        }
        if (_boxes.Count == 0) return Math.Max(0, top - Spacing);
        var most = Math.Clamp((int)((room + Spacing) / (Narrowest + Spacing)), 1, _boxes.Count);
        // Whoever makes columns himself gets all the room for it.
        var width = _boxes is [{ Box: Columns }] ? room : Math.Min(Widest, (room - (most - 1) * Spacing) / most);
        var (sum, highest) = (-Spacing, 0f);
        for (var i = 0; i < _boxes.Count; i++)
        {
            var height = _boxes[i].Box.NaturalSize(width - _boxes[i].Box.Margin.Sum.X).Y + _boxes[i].Box.Margin.Sum.Y;
            _boxes[i] = (_boxes[i].Box, height);
            (sum, highest) = (sum + height + Spacing, Math.Max(highest, height));
        }
        var limit = most == 1 ? float.PositiveInfinity : Math.Max(sum / most, highest);
        int columns;
        while ((columns = Fill(limit, width, null).Columns) > most) limit *= 1.04f;
        var left = Inside.Left + (room - columns * (width + Spacing) + Spacing) / 2;
        return top + Fill(limit, width, places ? new Vector2(left, Inside.Top + top) : null).Height;
    }

    /// <summary>Returns the height that it takes.</summary>
    private float ArrangeHead(Box box, float width, float top, bool places)
    {
        var (margin, inner) = (box.Margin, width - box.Margin.Sum.X);
        var height = box.NaturalSize(inner).Y;
        if (places) box.Take(new Vector2(Inside.Left + (Inside.Width - width) / 2, Inside.Top + top) + margin.Start, new Vector2(inner, height));
        return height + margin.Sum.Y;
    }

    /// <summary>Puts the boxes into their columns when it is told where these begin.</summary>
    private (int Columns, float Height) Fill(float limit, float width, Vector2? place)
    {
        var (column, top, height) = (0, 0f, 0f);
        for (var i = 0; i < _boxes.Count; i++)
        {
            var (box, own) = _boxes[i];
            var needed = own < Headline && i + 1 < _boxes.Count ? own + Spacing + _boxes[i + 1].Height : own;
            if (top > 0 && top + needed > limit + 1) (column, top) = (column + 1, 0);
            if (place is { } start) box.Take(start + new Vector2(column * (width + Spacing), top) + box.Margin.Start, new Vector2(width - box.Margin.Sum.X, own - box.Margin.Sum.Y));
            top += own + Spacing;
            height = Math.Max(height, top - Spacing);
        }
        return (column + 1, height);
    }
}
