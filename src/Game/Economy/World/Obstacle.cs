namespace Brimvale;

/// <summary>The wall at the edge of the kingdom.</summary>
public sealed partial class Obstacle : Component
{
    public void Init() => throw new NotImplementedException();
}
