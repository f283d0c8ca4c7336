namespace Brimvale;

/// <summary>When the jester comes.</summary>
public static class JokerDataService
{
    private static JokerPlayerData Player => DataService.data.JokerPlayerData;

    private static JokerConfig Config => GameDataService.GameConfig.Joker;

    public static bool IsJokerEnabled() => Player.JokerState != JokerState.inactive;

    public static bool IsJokerOnCooldown() => Player.JokerState == JokerState.wait;

    public static bool IsJokerVisible() => Player.JokerState == JokerState.active;

    /// <summary>He could come, but hasn't been in this kingdom yet.</summary>
    public static bool IsJockerUnlocked() => !IsJokerEnabled() && VisitingHours.IsInvited("Joker", Config.UnlockByParcelAmount);

    /// <summary>Seconds until he comes again.</summary>
    public static double GetJokerRestTime() => VisitingHours.RestOf(
        Config.CooldownTime * ValueLibrary.Instance!.permanentJokerFrequencyBoosterFactor, BoostResearchType.JokerProbability, Player.StartTime);

    /// <summary>The rest begins; the first visit needs none.</summary>
    public static void OnJokerActivated(bool unlockImmediately)
    {
        Player.StartTime = VisitingHours.StartOf(Config.CooldownTime, unlockImmediately);
        Player.JokerState = unlockImmediately ? JokerState.active : JokerState.wait;
    }

    public static void OnJokerIsVisible() => Player.JokerState = JokerState.active;
}
