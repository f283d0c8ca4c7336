namespace Brimvale;

/// <summary>Where caught thieves sit.</summary>
public sealed class UIPrisonControl : Component
{
    public void Recheck(bool animate) { }
}
