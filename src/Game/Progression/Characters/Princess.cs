namespace Brimvale;

/// <summary>The princess, who waits for the next kingdom.</summary>
public sealed class Princess : Component
{
    public void Hide() => Active = false;
}
