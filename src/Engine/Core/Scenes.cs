namespace Brimvale.Engine;

/// <summary>The objects of the running game and the scenes that can be loaded by name.</summary>
public sealed class Scenes
{
    private readonly Dictionary<string, Func<SceneObject>[]> _templates = [];
    private readonly List<SceneObject> _roots = [];
    private readonly List<SceneLoad> _loads = [];
    private Func<SceneObject>[]? _next;

    /// <summary>The root objects, in the order they came.</summary>
    public IReadOnlyList<SceneObject> Roots => _roots;

    /// <summary>A scene is a list of root objects, built anew at each loading.</summary>
    public void Register(string name, params Func<SceneObject>[] roots) => _templates[name] = roots;

    /// <summary>Replaces everything but the objects that survive loading, at the start of the next frame.</summary>
    public void Load(string name) => _next = TemplatesOf(name);

    /// <summary>Builds a second scene beside the open one, one root object a frame, and shows it when all are there.</summary>
    public SceneLoad LoadBeside(string name)
    {
        var load = new SceneLoad(TemplatesOf(name));
        _loads.Add(load);
        return load;
    }

    public T Add<T>(T root) where T : SceneObject
    {
        _roots.Add(root);
        root.BecomeRoot();
        return root;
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
            foreach (var root in _roots.ToArray())
                if (!root.SurvivesLoading) root.Destroy();
            Runtime.Current.Life.Bury();
            foreach (var build in next) Add(build());
        }
        for (var i = _loads.Count - 1; i >= 0; i--)
        {
            var load = _loads[i];
            if (!load.BuildNext()) continue;
            _loads.RemoveAt(i);
            foreach (var root in load.Built) Add(root);
            load.IsDone = true;
        }
    }
}

/// <summary>A scene on its way.</summary>
public sealed class SceneLoad
{
    private readonly Func<SceneObject>[] _roots;

    internal SceneLoad(Func<SceneObject>[] roots) => _roots = roots;

    /// <summary>From 0 to 1.</summary>
    public float Progress => _roots.Length == 0 ? 1 : Built.Count / (float)_roots.Length;

    public bool IsDone { get; internal set; }

    internal List<SceneObject> Built { get; } = [];

    internal bool BuildNext()
    {
        if (Built.Count < _roots.Length) Built.Add(_roots[Built.Count]());
        return Built.Count == _roots.Length;
    }
}
