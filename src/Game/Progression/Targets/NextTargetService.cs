namespace Brimvale;

/// <summary>The next thing that is worth saving for.</summary>
public static partial class NextTargetService
{
    public static NextTargetItem? GetNextTarget() => throw new NotImplementedException();

    public static bool CheckTarget(NextTargetItem item) => throw new NotImplementedException();

    public static bool IsNextTargetNewPurchasable() => throw new NotImplementedException();

    public static NextTargetItem? GetNextUnlockableKnight() => throw new NotImplementedException();

    public static NextTargetItem? GetByName(string name) => throw new NotImplementedException();

    public static bool OnTargetPurchased(string targetName, Action<bool> callback) => throw new NotImplementedException();
}
