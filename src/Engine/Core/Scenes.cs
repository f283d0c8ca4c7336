namespace Brimvale.Engine;

/// <summary>The objects of the running game and the scenes that can be loaded by name.</summary>
public sealed class Scenes
{
    private readonly Dictionary<string, Func<SceneObject>[]> _templates = [];
    private readonly List<SceneObject> _roots = [];
    private readonly List<SceneLoad> _loads = [];
    private readonly List<SceneLoad> _open = [];
    private Func<SceneObject>[]? _next;

    /// <summary>The root objects, in the order they came.</summary>
    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>A scene is a list of root objects, built anew at each loading.</summary>
    public void Register(string name, params Func<SceneObject>[] roots) => _templates[name] = roots;

    /// <summary>Replaces everything but the objects that survive loading, at the start of the next frame.</summary>
    public void Load(string name) => _next = TemplatesOf(name);

    /// <summary>The scene to which new roots belong from now on, if any: they end with it.</summary>
    public SceneLoad? Main { get; set; }

    /// <summary>Builds a second scene beside the open one, one root object a frame, and shows it when all are there.</summary>
    public SceneLoad LoadBeside(string name)
    {
        var load = new SceneLoad(name, TemplatesOf(name));
        _loads.Add(load);
        return load;
    }

    /// <summary>An empty scene beside the open one.</summary>
    public SceneLoad CreateBeside(string name)
    {
        var scene = new SceneLoad(name, []);
        Open(scene);
        return scene;
    }

    /// <summary>The scene of that name that stands beside the first one.</summary>
    public SceneLoad? FindBeside(string name) => _open.Find(scene => scene.Name == name);

    /// <summary>Ends a scene that was loaded beside another, also on its way.</summary>
    public void Unload(SceneLoad scene)
    {
        _loads.Remove(scene);
        _open.Remove(scene);
        if (Main == scene) Main = null;
        foreach (var root in scene.Roots.ToArray()) root.Destroy();
    }

    public T Add<T>(T root) where T : SceneObject
    {
        Main?.Roots.Add(root);
        Enter(root);
        return root;
    }

    /// <summary>The root ends with that scene.</summary>
    public void Move(SceneObject root, SceneLoad scene)
    {
        foreach (var other in _open) other.Roots.Remove(root);
        scene.Roots.Add(root);
        if (!_roots.Contains(root)) Enter(root);
    }

    private void Enter(SceneObject root)
    {
        _roots.Add(root);
        root.BecomeRoot();
    }

    private void Open(SceneLoad scene)
    {
        _open.Add(scene);
        foreach (var root in scene.Roots) Enter(root);
        scene.Finish();
    }

    public T? Find<T>() where T : class
    {
        foreach (var root in _roots)
            if (root.GetInChildren<T>() is { } found) return found;
        return null;
    }

    internal void RemoveRoot(SceneObject root) => _roots.Remove(root);

    /// <summary>Lists the shown roots with a view of their own, from back to front.</summary>
    internal void CollectViews(List<SceneObject> views)
    {
        views.Clear();
        foreach (var root in _roots)
        {
            if (!root.IsActive || root.Get<IView>() == null) continue;
            var place = views.Count;
            while (place > 0 && views[place - 1].Order > root.Order) place--;
            views.Insert(place, root);
        }
    }

    private Func<SceneObject>[] TemplatesOf(string name) =>
        _templates.TryGetValue(name, out var roots) ? roots : throw new ArgumentException($"There is no scene '{name}'.", nameof(name));

    internal void Advance()
    {
        if (_next is { } next)
        {
            _next = null;
            _loads.Clear();
            _open.Clear();
            Main = null;
            foreach (var root in _roots.ToArray())
                if (!root.SurvivesLoading) root.Destroy();
            Runtime.Current.Life.Bury();
            foreach (var build in next) Guard.Run(build, build => Add(build()));
        }
        for (var i = _loads.Count - 1; i >= 0; i--)
        {
            var load = _loads[i];
            if (!load.BuildNext()) continue;
            _loads.RemoveAt(i);
            Open(load);
        }
    }
}

/// <summary>A scene beside the first one, or on its way there.</summary>
public sealed class SceneLoad
{
    private readonly Func<SceneObject>[] _templates;
    private int _built;
    private readonly TaskCompletionSource _finished = new(TaskCreationOptions.RunContinuationsAsynchronously);

    internal SceneLoad(string name, Func<SceneObject>[] templates) => (Name, _templates) = (name, templates);

    public string Name { get; }

    /// <summary>Those that are built, and those that joined it later.</summary>
    public List<SceneObject> Roots { get; } = [];

    /// <summary>From 0 to 1.</summary>
    public float Progress => _templates.Length == 0 ? 1 : _built / (float)_templates.Length;

    public bool IsDone => Finished.IsCompleted;

    /// <summary>Ends when the scene is shown.</summary>
    public Task Finished => _finished.Task;

    internal void Finish() => _finished.TrySetResult();

    internal bool BuildNext()
    {
        if (_built < _templates.Length) Guard.Run(_templates[_built++], build => Roots.Add(build()));
        return _built == _templates.Length;
    }
}
