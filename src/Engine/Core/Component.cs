using System.Numerics;

namespace Brimvale.Engine;

/// <summary>
/// Behaviour of an object. Its life: created (when the object is first active in a scene) -> enabled -> started once, before
/// the first frame -> each frame -> after each frame -> end of frame -> disabled -> destroyed.
/// </summary>
public abstract class Component : ISceneItem
{
    private SceneObject? _object;
    private bool _enabled = true;

    public SceneObject Object
    {
        get => _object ?? throw new InvalidOperationException($"{GetType().Name} belongs to no object yet.");
        internal set => _object = value;
    }

    public SceneObject? Parent => _object?.Parent;

    /// <summary>The component's object when it is a part of the interface.</summary>
    protected Box? Box => _object as Box;

    public string Name => _object?.Name ?? GetType().Name;

    /// <summary>Switches this one component; a component hears frames only while it and its object are active.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value) return;
            _enabled = value;
            if (_object is not { IsActive: true }) return;
            if (value) Life.Begin(_object);
            else Life.Disable(this);
        }
    }

    /// <summary>Shows or hides the whole object.</summary>
    public bool Active
    {
        get => _object?.Active ?? false;
        set => Object.Active = value;
    }

    /// <summary>Shown, with all parents shown, and switched on.</summary>
    public bool IsActive => _enabled && _object is { IsActive: true } && !IsRemoved;

    public bool IsDestroyed => IsRemoved || _object is { IsDestroyed: true };

    internal bool IsRemoved { get; set; }

    internal LifeState State { get; set; }

    /// <summary>Tells routines that the component was hidden, even when it is shown again by now.</summary>
    internal int TimesHidden { get; set; }

    public Vector2 Position
    {
        get => Object.Position;
        set => Object.Position = value;
    }

    void ISceneItem.Join(SceneObject parent) => parent.Add(this);

    public T? Get<T>() where T : class => _object?.Get<T>();

    /// <summary>Removes this component only; <see cref="DestroyObject"/> takes the object with it.</summary>
    public void Remove()
    {
        if (IsDestroyed) return;
        IsRemoved = true;
        Runtime.Current.Life.Remove(this);
    }

    public void DestroyObject() => _object?.Destroy();

    /// <summary>Runs while the object is shown; ends with it or when it is hidden.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => Runtime.Current.Routines.Start(this, steps);

    /// <summary>Calls back after so many seconds of game time, unless the object is cancelled or destroyed before.</summary>
    public Tween Delay(float seconds, Action action) => Motion.Delay(Object, seconds, action);

    protected internal virtual void OnCreated() { }

    protected internal virtual void OnEnabled() { }

    protected internal virtual void OnStarted() { }

    protected internal virtual void OnFrame() { }

    protected internal virtual void OnAfterFrame() { }

    protected internal virtual void OnEndOfFrame() { }

    protected internal virtual void OnDisabled() { }

    protected internal virtual void OnDestroyed() { }

    /// <summary>The window left everybody's sight, and the game stands still, or it can be seen again and goes on.</summary>
    protected internal virtual void OnFocus(bool hasFocus) { }

    /// <summary>The player turned away, whether the game lives on beside his work or stands still, or he is back.</summary>
    protected internal virtual void OnPlayed(bool isPlayed) { }

    /// <summary>The window was minimised or restored.</summary>
    protected internal virtual void OnPause(bool isPaused) { }

    /// <summary>The game is about to end; saving may finish here.</summary>
    protected internal virtual void OnQuit() { }

    /// <summary>Draws in design pixels, y down, (0,0) being the object's origin. Must change nothing.</summary>
    protected internal virtual void Draw(Painter painter) { }
}
