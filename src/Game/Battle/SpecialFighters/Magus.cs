namespace Brimvale;

/// <summary>A place on the wall for a special fighter.</summary>
public sealed class Magus : Component
{
    /// <summary>Stands on the wall once it is built.</summary>
    public void Init() => Show();

    public void Show() => Active = true;

    /// <summary>The wall comes down.</summary>
    public void Hide() => Active = false;
}
