namespace Brimvale;

/// <summary>The knights' levels, prices and damage.</summary>
public static partial class KnightService
{
    public static double GetDPS() => throw new NotImplementedException();

    public static int GetFirstUnlockableKnight(out KnightData? knight) => throw new NotImplementedException();

    public static double GetKnightPrice(int id, int levelsAhead) => throw new NotImplementedException();

    public static void UnlockKnight(int id) => throw new NotImplementedException();

    public static bool IsEveryKnightUnlocked() => throw new NotImplementedException();

    public static void RefreshSkillCooldownTimes() => throw new NotImplementedException();
}
