namespace Brimvale;

/// <summary>The way from kingdom to kingdom.</summary>
public static partial class PrestigeService
{
    public static PrestigeConfig GetCurrent() => throw new NotImplementedException();

    public static PrestigeConfig? GetNext() => throw new NotImplementedException();

    public static PrestigeConfig? GetConfigByCurrent() => throw new NotImplementedException();

    public static bool IsLastWorld() => throw new NotImplementedException();

    public static bool HasKeyForNextPrestige() => throw new NotImplementedException();

    public static bool HasCompleteIdleCash() => throw new NotImplementedException();
}
