namespace Brimvale.Engine;

/// <summary>Builds screens and figures by path, each time afresh.</summary>
public sealed class Templates
{
    private readonly Dictionary<string, Func<SceneObject>> _templates = new(StringComparer.Ordinal);

    public IEnumerable<string> Paths => _templates.Keys;

    public void Register(string path, Func<SceneObject> build) => _templates[path] = build;

    public bool Has(string path) => _templates.ContainsKey(path);

    /// <summary>A finished tree that belongs to no scene yet.</summary>
    public SceneObject Create(string path) =>
        _templates.TryGetValue(path, out var build) ? build() : throw new ArgumentException($"There is no template '{path}'.", nameof(path));
}
