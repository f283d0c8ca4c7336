using System.Numerics;

namespace Brimvale.Engine;

public enum Along
{
    Start,
    Centre,
    End,

    /// <summary>First and last at the ends, equal room between.</summary>
    Spread,
}

public enum Across
{
    Start,
    Centre,
    End,

    /// <summary>Children without a size of their own take the whole breadth; others stand in the middle.</summary>
    Stretch,
}

/// <summary>Boxes from left to right.</summary>
public class Row(string name, params ReadOnlySpan<ISceneItem?> items) : Stack(name, 0, Across.Centre, items);

/// <summary>Boxes from top to bottom.</summary>
public class Column(string name, params ReadOnlySpan<ISceneItem?> items) : Stack(name, 1, Across.Stretch, items);

/// <summary>
/// Boxes one after the other. Room that is left over goes to those that <see cref="Box.Grow"/>; when there is too little, all are
/// squeezed, but not below their smallest size.
/// </summary>
public abstract class Stack : Box
{
    private readonly int _axis;
    private readonly int _cross;
    private readonly List<(Box Box, float Length)> _line = [];

    private protected Stack(string name, int axis, Across across, ReadOnlySpan<ISceneItem?> items) : base(name, items)
    {
        _axis = axis;
        _cross = 1 - axis;
        Across = across;
    }

    public float Spacing { get; init; }

    public Along Along { get; init; }

    public Across Across { get; init; }

    public override Vector2 SmallestSize
    {
        get
        {
            if (!float.IsNaN(Size[_axis])) return Vector2.Max(MinSize, base.SmallestSize);
            var sum = -Spacing;
            foreach (var child in Children)
                if (TakesPart(child)) sum += ((Box)child).SmallestSize[_axis] + ((Box)child).Margin.Sum[_axis] + Spacing;
            var size = base.SmallestSize;
            size[_axis] = Math.Max(MinSize[_axis], Math.Max(sum, 0) + Padding.Sum[_axis]);
            return size;
        }
    }

    protected override Vector2 Measure(float width)
    {
        MeasureLine(width, float.PositiveInfinity);
        var size = Vector2.Zero;
        foreach (var (box, length) in _line)
        {
            size[_axis] += length + box.Margin.Sum[_axis] + Spacing;
            var breadth = _axis == 0 ? box.NaturalSize(length).Y : box.NaturalSize(width - box.Margin.Sum.X).X;
            size[_cross] = Math.Max(size[_cross], breadth + box.Margin.Sum[_cross]);
        }
        if (_line.Count > 0) size[_axis] -= Spacing;
        return Vector2.Max(size, OwnContent(width));
    }

    protected override void ArrangeChildren()
    {
        var inside = Inside;
        var room = new Vector2(inside.Width, inside.Height);
        var rest = MeasureLine(room.X, room[_axis]);
        var between = Spacing;
        var place = new Vector2(inside.Left, inside.Top);
        if (rest > 0)
        {
            if (Along == Along.Spread && _line.Count > 1) between += rest / (_line.Count - 1);
            else if (Along is Along.Centre or Along.Spread) place[_axis] += rest / 2;
            else if (Along == Along.End) place[_axis] += rest;
        }
        foreach (var (box, length) in _line)
        {
            var size = Vector2.Zero;
            size[_axis] = length;
            var breadth = room[_cross] - box.Margin.Sum[_cross];
            var natural = _axis == 0 ? box.NaturalSize(length).Y : box.NaturalSize(breadth).X;
            size[_cross] = Across == Across.Stretch && float.IsNaN(box.Size[_cross])
                ? Math.Clamp(breadth, box.MinSize[_cross], box.MaxSize[_cross])
                : float.IsNaN(box.Size[_cross]) ? Math.Min(natural, breadth) : natural;
            var corner = place + box.Margin.Start;
            corner[_cross] += Across switch
            {
                Across.Start => 0,
                Across.End => breadth - size[_cross],
                _ => (breadth - size[_cross]) / 2,
            };
            box.Take(corner, size);
            place[_axis] += length + box.Margin.Sum[_axis] + between;
        }
        foreach (var child in Children)
            if (child is Box { Active: true, Floats: true } box) box.HoldOn(inside);
    }

    /// <summary>Lists the children with their lengths in the given room and tells what is left over.</summary>
    private float MeasureLine(float width, float room)
    {
        _line.Clear();
        var rest = room + Spacing;
        var grow = 0f;
        foreach (var child in Children)
        {
            if (!TakesPart(child)) continue;
            var box = (Box)child;
            var length = box.NaturalSize(width - box.Margin.Sum.X)[_axis];
            _line.Add((box, length));
            rest -= length + box.Margin.Sum[_axis] + Spacing;
            grow += box.Grow;
        }
        if (_line.Count == 0 || float.IsInfinity(rest))
        {
            if (_axis == 0 && float.IsFinite(width) && float.IsInfinity(room)) Squeeze(width + Spacing - Used());
            return 0;
        }
        if (rest < 0) return Squeeze(rest);
        if (grow == 0) return rest;
        for (var i = 0; i < _line.Count; i++)
            _line[i] = (_line[i].Box, _line[i].Length + rest * _line[i].Box.Grow / grow);
        return 0;
    }

    private float Used()
    {
        var sum = 0f;
        foreach (var (box, length) in _line) sum += length + box.Margin.Sum[_axis] + Spacing;
        return sum;
    }

    private float Squeeze(float rest)
    {
        if (rest >= 0) return rest;
        var slack = 0f;
        foreach (var (box, length) in _line) slack += Math.Max(0, length - box.SmallestSize[_axis]);
        if (slack <= 0) return rest;
        var share = Math.Min(1, -rest / slack);
        for (var i = 0; i < _line.Count; i++)
        {
            var (box, length) = _line[i];
            _line[i] = (box, length - Math.Max(0, length - box.SmallestSize[_axis]) * share);
        }
        return Math.Min(0, rest + slack);
    }
}
