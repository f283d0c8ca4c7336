namespace Brimvale;

/// <summary>The next thing that is worth saving for.</summary>
public static partial class NextTargetService
{
    public static bool IsNextTargetNewPurchasable() => throw new NotImplementedException();
}
