using System.Collections.Immutable;
using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// A thing in a scene: a place in the tree, a transform and components. Built detached, brought to life by <see cref="Scenes"/>
/// or by joining a living parent.
/// </summary>
public class SceneObject : ISceneItem
{
    /// <summary>Design pixels of one world unit.</summary>
    public const float PixelsPerUnit = 1920 / 22.2f;

    private ImmutableArray<SceneObject> _children = [];
    private ImmutableArray<Component> _components = [];
    private bool _active = true;
    private Space? _childSpace;
    private SceneObject[]? _drawn;
    private ImmutableArray<SceneObject> _drawnOf;

    public SceneObject(string name, params ReadOnlySpan<ISceneItem?> items)
    {
        Name = name;
        foreach (var item in items) item?.Join(this);
    }

    public string Name { get; set; }

    public SceneObject? Parent { get; private set; }

    /// <summary>The children in drawing order. A snapshot: safe to walk while children come and go.</summary>
    public ImmutableArray<SceneObject> Children => _children;

    public ImmutableArray<Component> Components => _components;

    /// <summary>Relative to the parent: world units, y up, in the world; design pixels, y down, on a canvas.</summary>
    public Vector2 Position { get; set; }

    /// <summary>Degrees, clockwise on the screen.</summary>
    public float Rotation { get; set; }

    public Vector2 Scale { get; set; } = Vector2.One;

    /// <summary>Opacity, handed down to all children.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>Draws the children from back to front by their height on the ground instead of in tree order.</summary>
    public bool SortsByGround { get; init; }

    /// <summary>Drawn after siblings of a lower order.</summary>
    public int Order { get; set; }

    /// <summary>
    /// What the object and all below it cover at most, in its own design pixels. Where that isn't seen, nothing of it is drawn.
    /// </summary>
    public SKRect? Extent { get; set; }

    /// <summary>Stays when another scene is loaded. Counts for root objects.</summary>
    public bool SurvivesLoading { get; set; }

    /// <summary>How this object's position counts; comes from the parent.</summary>
    public Space Space { get; private set; } = Space.World;

    /// <summary>How the children's positions count, when not as this object's own: a label's parts within the world, say.</summary>
    public Space? ChildSpace
    {
        get => _childSpace;
        set
        {
            _childSpace = value;
            TakeSpace(Space);
        }
    }

    /// <summary>True from the moment of <see cref="Destroy"/>.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>In a scene, shown, and all parents shown.</summary>
    public bool IsActive { get; private set; }

    internal bool IsRoot { get; private set; }

    /// <summary>Shown by itself; whether it is seen depends on the parents too.</summary>
    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value || IsMissing()) return;
            _active = value;
            RefreshActive();
            Parent?.OnPartsChanged();
        }
    }

    void ISceneItem.Join(SceneObject parent) => parent.Add(this);

    public T Add<T>(T item) where T : ISceneItem
    {
        if (item is SceneObject child) AddChild(child);
        else if (item is Component component) AddComponent(component);
        return item;
    }

    /// <summary>Takes the object out of its parent and puts it here, its position then counting from here.</summary>
    private void AddChild(SceneObject child)
    {
        if (IsMissing() || child.IsMissing()) return;
        child.Parent?.Detach(child);
        if (child.IsRoot) Runtime.Current.Scenes.RemoveRoot(child);
        child.IsRoot = false;
        _children = _children.Add(child);
        child.Parent = this;
        child.TakeSpace(ChildSpace ?? Space);
        child.RefreshActive();
        OnPartsChanged();
    }

    private void AddComponent(Component component)
    {
        if (IsMissing()) return;
        component.Object = this;
        _components = _components.Add(component);
        if (IsActive) Life.Begin(this);
        OnPartsChanged();
    }

    private void Detach(SceneObject child)
    {
        _children = _children.Remove(child);
        OnPartsChanged();
    }

    /// <summary>Children or components came, or children went, were shown, hidden or put in another order.</summary>
    protected virtual void OnPartsChanged() { }

    /// <summary>Became active, before its components hear of it.</summary>
    protected virtual void OnShown() { }

    internal void BecomeRoot()
    {
        IsRoot = true;
        RefreshActive();
    }

    /// <summary>Positions count in the given space from here down.</summary>
    internal void TakeSpace(Space space)
    {
        Space = space;
        foreach (var child in _children) child.TakeSpace(_childSpace ?? space);
    }

    /// <summary>Changes the place among the siblings; 0 is drawn first.</summary>
    public void MoveTo(int index)
    {
        if (Parent is not { } parent) return;
        var rest = parent._children.Remove(this);
        parent._children = rest.Insert(Math.Clamp(index, 0, rest.Length), this);
        parent.OnPartsChanged();
    }

    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsRemoved) return found;
        return null;
    }

    public T? GetInChildren<T>() where T : class
    {
        if (Get<T>() is { } own) return own;
        foreach (var child in _children)
            if (child.GetInChildren<T>() is { } found) return found;
        return null;
    }

    public T? GetInParents<T>() where T : class
    {
        for (var place = this; place != null; place = place.Parent)
            if (place.Get<T>() is { } found) return found;
        return null;
    }

    /// <summary>All components of the kind here and below, hidden ones included, parents first.</summary>
    public IEnumerable<T> All<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsRemoved) yield return found;
        foreach (var child in _children)
            foreach (var found in child.All<T>()) yield return found;
    }

    /// <summary>The object and everything below it, hidden or not, parents first.</summary>
    public IEnumerable<SceneObject> WithChildren() => _children.SelectMany(child => child.WithChildren()).Prepend(this);

    /// <summary>The object below at a path of names such as "Frame/Close".</summary>
    public SceneObject? Find(string path)
    {
        var place = this;
        foreach (var name in path.Split('/'))
        {
            SceneObject? next = null;
            foreach (var child in place._children)
                if (child.Name == name) { next = child; break; }
            if (next == null) return null;
            place = next;
        }
        return place;
    }

    public string Path => Parent == null ? Name : Parent.Path + "/" + Name;

    /// <summary>Missing at once for everybody; its components hear of it at the end of the frame.</summary>
    public void Destroy()
    {
        if (IsDestroyed) return;
        MarkDestroyed();
        Parent?.Detach(this);
        if (IsRoot) Runtime.Current.Scenes.RemoveRoot(this);
        if (Runtime.Exists) Runtime.Current.Life.Remove(this);
    }

    public void DestroyChildren()
    {
        foreach (var child in _children) child.Destroy();
    }

    private void MarkDestroyed()
    {
        IsDestroyed = true;
        IsActive = false;
        foreach (var child in _children) child.MarkDestroyed();
    }

    internal void RemoveComponent(Component component)
    {
        _components = _components.Remove(component);
        OnPartsChanged();
    }

    /// <summary>True, and reported once, when somebody still uses the object after its end.</summary>
    internal bool IsMissing()
    {
        if (IsDestroyed) Log.Once(this, $"The object '{Name}' is destroyed and was still used.");
        return IsDestroyed;
    }

    private void RefreshActive()
    {
        var active = _active && !IsDestroyed && (Parent?.IsActive ?? IsRoot);
        if (active == IsActive) return;
        SetActiveBelow(active);
        if (active) Life.Begin(this);
        else Life.End(this);
    }

    private void SetActiveBelow(bool active)
    {
        IsActive = active;
        if (active) OnShown();
        foreach (var child in _children)
            if (child._active && child.IsActive != active) child.SetActiveBelow(active);
    }

    /// <summary>The children from back to front: by order, then by their place on the ground or in the tree.</summary>
    internal ReadOnlySpan<SceneObject> InDrawingOrder()
    {
        if (!SortsByGround && !HasOrders()) return _children.AsSpan();
        if (_drawn == null || _drawnOf != _children)
        {
            _drawn = [.. _children];
            _drawnOf = _children;
        }
        // Nearly sorted from the last picture: insertion is the fastest and keeps equals as they are.
        for (var i = 1; i < _drawn.Length; i++)
        {
            var child = _drawn[i];
            var place = i;
            for (; place > 0 && IsBehind(child, _drawn[place - 1]); place--) _drawn[place] = _drawn[place - 1];
            _drawn[place] = child;
        }
        return _drawn;
    }

    private bool HasOrders()
    {
        foreach (var child in _children)
            if (child.Order != 0) return true;
        return false;
    }

    private bool IsBehind(SceneObject one, SceneObject other)
    {
        if (one.Order != other.Order) return one.Order < other.Order;
        if (!SortsByGround) return false;
        return one.Space == Space.World ? one.Position.Y > other.Position.Y : one.Position.Y < other.Position.Y;
    }

    // ---- places ----

    /// <summary>Where a layout puts the object, in design pixels of the parent; the position counts from here.</summary>
    protected virtual Vector2 Home => Vector2.Zero;

    /// <summary>From this object's own design pixels to those of its parent.</summary>
    public virtual Matrix3x2 LocalMatrix
    {
        get
        {
            var place = Home + (Space == Space.World ? new Vector2(Position.X, -Position.Y) * PixelsPerUnit : Position);
            if (Rotation == 0) return new Matrix3x2(Scale.X, 0, 0, Scale.Y, place.X, place.Y);
            var (sin, cos) = MathF.SinCos(Rotation * (MathF.PI / 180));
            return new Matrix3x2(cos * Scale.X, sin * Scale.X, -sin * Scale.Y, cos * Scale.Y, place.X, place.Y);
        }
    }

    /// <summary>From this object's own design pixels to those of its root's surroundings.</summary>
    public Matrix3x2 RootMatrix => Parent == null ? LocalMatrix : LocalMatrix * Parent.RootMatrix;

    /// <summary>From this object's own design pixels to pixels of the window.</summary>
    public Matrix3x2 ScreenMatrix => RootMatrix * Runtime.Current.Screen.ViewOf(this);

    /// <summary>The middle of the object in pixels of the window.</summary>
    public Vector2 ScreenPosition => ScreenMatrix.Translation;

    /// <summary>In world units, y up, counted from the origin of the world.</summary>
    public Vector2 WorldPosition
    {
        get
        {
            var place = RootMatrix.Translation;
            return new Vector2(place.X, -place.Y) / PixelsPerUnit;
        }
        set
        {
            var target = new Vector2(value.X, -value.Y) * PixelsPerUnit;
            if (Parent != null && Matrix3x2.Invert(Parent.RootMatrix, out var inverse)) target = Vector2.Transform(target, inverse);
            target -= Home;
            Position = Space == Space.World ? new Vector2(target.X, -target.Y) / PixelsPerUnit : target;
        }
    }

    public override string ToString() => Path;
}
