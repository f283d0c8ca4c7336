using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A component that has a size of its own: a text, a picture.</summary>
public interface IContent
{
    /// <summary>The size it would like in at most the given width.</summary>
    Vector2 NaturalSize(float width);

    /// <summary>What it can be squeezed to when there is too little room.</summary>
    Vector2 SmallestSize => Vector2.Zero;

    /// <summary>Covers the whole box, not only the room within its padding.</summary>
    bool IsGround => false;
}

/// <summary>
/// A rectangle of the interface. It holds on to its parent by its <see cref="Anchor"/>, or stands where a <see cref="Row"/>,
/// <see cref="Column"/> or <see cref="Grid"/> puts it. Its origin is its middle; <see cref="SceneObject.Position"/> moves it
/// away from its place, so that motions and layout don't fight.
/// </summary>
public class Box : SceneObject
{
    private Anchor _anchor = Anchor.Centre;
    private Vector2 _wanted = new(float.NaN);
    private Vector2 _pivot = new(0.5f);
    private Vector2 _maxSize = new(float.PositiveInfinity);
    private Margin _margin;
    private Margin _padding;
    private Vector2 _home;
    private bool _isArranged;
    private float _measuredFor = float.NaN;
    private Vector2 _measured;

    public Box(string name, params ReadOnlySpan<ISceneItem?> items) : base(name, items) => ChildSpace = Space.Canvas;

    /// <summary>Centred in the parent unless told otherwise.</summary>
    public Anchor Anchor
    {
        get => _anchor;
        set => Set(ref _anchor, value);
    }

    /// <summary>
    /// The point of this box that lies on the anchor, from (0,0) to (1,1). Usually the same one: a box at the parent's upper right
    /// corner touches it with its own. (0.5, 0.5) puts its middle on the corner.
    /// </summary>
    public Vector2? Hold { get; init; }

    /// <summary>NaN: as wide as its content.</summary>
    public float Width
    {
        get => _wanted.X;
        set => Set(ref _wanted, _wanted with { X = value });
    }

    /// <summary>NaN: as high as its content.</summary>
    public float Height
    {
        get => _wanted.Y;
        set => Set(ref _wanted, _wanted with { Y = value });
    }

    /// <summary>Width and height in one. The size that came of it is <see cref="Area"/>.</summary>
    public Vector2 Size
    {
        get => _wanted;
        set => Set(ref _wanted, value);
    }

    public Vector2 MinSize { get; init; }

    public Vector2 MaxSize
    {
        get => _maxSize;
        set => Set(ref _maxSize, value);
    }

    /// <summary>Distance from the parent's sides.</summary>
    public Margin Margin
    {
        get => _margin;
        set => Set(ref _margin, value);
    }

    /// <summary>Distance of the children from this box's sides.</summary>
    public Margin Padding
    {
        get => _padding;
        set => Set(ref _padding, value);
    }

    /// <summary>Share of the room that is left over in a row or column.</summary>
    public float Grow { get; set; }

    /// <summary>Counts neither for the parent's size nor in its row: a badge on a corner, a ground behind a list.</summary>
    public bool Floats { get; set; }

    /// <summary>The point around which the box turns and grows, from (0,0) to (1,1): its origin.</summary>
    public Vector2 Pivot
    {
        get => _pivot;
        set => Set(ref _pivot, value);
    }

    /// <summary>The box around its own origin, as last arranged.</summary>
    public SKRect Area { get; private set; }

    /// <summary><see cref="Area"/> without the padding.</summary>
    public SKRect Inside => new(Area.Left + _padding.Left, Area.Top + _padding.Top, Area.Right - _padding.Right, Area.Bottom - _padding.Bottom);

    protected override Vector2 Home => _home;

    /// <summary>The size this box would like, given the room's width.</summary>
    public Vector2 NaturalSize(float room)
    {
        var width = float.IsNaN(_wanted.X) ? Math.Clamp(room, 0, MaxSize.X) : _wanted.X;
        if (_measuredFor == width) return _measured;
        var size = _wanted;
        if (float.IsNaN(size.X) || float.IsNaN(size.Y))
        {
            var content = Measure(width - _padding.Left - _padding.Right) + _padding.Sum;
            size = new Vector2(float.IsNaN(size.X) ? content.X : size.X, float.IsNaN(size.Y) ? content.Y : size.Y);
        }
        _measuredFor = width;
        return _measured = Vector2.Clamp(size, MinSize, MaxSize);
    }

    /// <summary>What the box can be squeezed to.</summary>
    public virtual Vector2 SmallestSize
    {
        get
        {
            var size = Vector2.Zero;
            foreach (var component in Components)
                if (component is IContent content) size = Vector2.Max(size, content.SmallestSize);
            foreach (var child in Children)
                if (TakesPart(child)) size = Vector2.Max(size, ((Box)child).SmallestSize + ((Box)child)._margin.Sum);
            size += _padding.Sum;
            return Vector2.Max(MinSize, new Vector2(float.IsNaN(_wanted.X) ? size.X : _wanted.X, float.IsNaN(_wanted.Y) ? size.Y : _wanted.Y));
        }
    }

    /// <summary>The size of the content in at most the given width.</summary>
    protected virtual Vector2 Measure(float width)
    {
        var size = OwnContent(width);
        foreach (var child in Children)
        {
            if (!TakesPart(child)) continue;
            var box = (Box)child;
            size = Vector2.Max(size, box.NaturalSize(width - box._margin.Left - box._margin.Right) + box._margin.Sum);
        }
        return size;
    }

    protected Vector2 OwnContent(float width)
    {
        var size = Vector2.Zero;
        foreach (var component in Components)
            if (component is IContent content) size = Vector2.Max(size, content.NaturalSize(width) - (content.IsGround ? _padding.Sum : Vector2.Zero));
        return size;
    }

    /// <summary>Gives the children their places within <see cref="Inside"/>.</summary>
    protected virtual void ArrangeChildren()
    {
        foreach (var child in Children)
            if (child is Box { Active: true } box) box.HoldOn(Inside);
    }

    protected static bool TakesPart(SceneObject child) => child is Box { Active: true, Floats: false };

    /// <summary>Takes the place that the anchor asks for within the room.</summary>
    protected internal void HoldOn(SKRect room)
    {
        var corner = new Vector2(room.Left + _margin.Left, room.Top + _margin.Top);
        var space = new Vector2(room.Width, room.Height) - _margin.Sum;
        var natural = NaturalSize(_anchor.Stretches(0) ? (_anchor.EndX - _anchor.X) * space.X : Floats ? float.PositiveInfinity : space.X);
        var hold = Hold ?? _anchor.Hold;
        var (size, place) = (Vector2.Zero, Vector2.Zero);
        for (var axis = 0; axis < 2; axis++)
        {
            var from = corner[axis] + _anchor.From(axis) * space[axis];
            var length = (_anchor.To(axis) - _anchor.From(axis)) * space[axis];
            if (_anchor.Stretches(axis)) size[axis] = Math.Clamp(length, MinSize[axis], MaxSize[axis]);
            else size[axis] = float.IsNaN(_wanted[axis]) && !Floats ? Math.Min(natural[axis], Math.Max(space[axis], MinSize[axis])) : natural[axis];
            place[axis] = from + hold[axis] * (length - size[axis]);
        }
        Take(place, size);
    }

    /// <summary>Stands with its upper left corner at the place, in pixels of the parent.</summary>
    protected internal void Take(Vector2 corner, Vector2 size)
    {
        _home = corner + _pivot * size;
        Arrange(size);
    }

    internal void Arrange(Vector2 size)
    {
        var area = SKRect.Create(-_pivot.X * size.X, -_pivot.Y * size.Y, size.X, size.Y);
        if (_isArranged && area == Area) return;
        Area = area;
        _isArranged = true;
        ArrangeChildren();
    }

    /// <summary>Arranges a box that stands in no other box; a canvas gives it its size.</summary>
    internal void ArrangeAsTop() => Arrange(Get<Canvas>()?.Size ?? NaturalSize(float.PositiveInfinity));

    /// <summary>Puts everything in place at once instead of before the next picture, for code that needs to know where things are.</summary>
    public void ArrangeNow() => Runtime.Current.Services.Get<LayoutQueue>().Arrange();

    /// <summary>Something that counts for the size has changed: everything above that depends on it is arranged again.</summary>
    public void ContentChanged()
    {
        if (!_isArranged && float.IsNaN(_measuredFor)) return;
        _isArranged = false;
        _measuredFor = float.NaN;
        if (Parent is Box parent) parent.ContentChanged();
        else Enqueue();
    }

    protected override void OnPartsChanged() => ContentChanged();

    protected override void OnShown()
    {
        if (Parent is not Box) Enqueue();
    }

    private void Enqueue()
    {
        if (Runtime.Exists) Runtime.Current.Services.Get<LayoutQueue>().Add(this);
    }

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        ContentChanged();
    }
}
