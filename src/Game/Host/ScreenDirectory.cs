namespace Brimvale;

/// <summary>Screens and popups that a play script can show by name.</summary>
public sealed class ScreenDirectory
{
    private readonly SortedDictionary<string, Action> _openers = new(StringComparer.OrdinalIgnoreCase);

    public IEnumerable<string> Names => _openers.Keys;

    public void Register(string name, Action open) => _openers[name] = open;

    public void Open(string name)
    {
        if (!_openers.TryGetValue(name, out var open))
            throw new ArgumentException($"There is no screen '{name}'{(UI.instance.Live() == null ? " before the kingdom is there: wait for it" : $"; there are: {string.Join(", ", Names)}")}.");
        open();
    }
}
