namespace Brimvale;

/// <summary>The trees beyond the wall.</summary>
public sealed partial class Forest : Component
{
    public void Init() => throw new NotImplementedException();

    public void DeleteTrees(int count) => throw new NotImplementedException();
}
