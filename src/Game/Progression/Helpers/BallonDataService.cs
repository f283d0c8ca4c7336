namespace Brimvale;

/// <summary>When the balloon flies.</summary>
public static class BallonDataService
{
    private static BallonPlayerData Player => DataService.data.BallonPlayerData;

    private static BallonConfig Config => GameDataService.GameConfig.Ballon;

    public static bool IsBallonEnabled() => Player.BallonState != BallonState.inactive;

    public static bool IsBallonOnCooldown() => Player.BallonState == BallonState.wait;

    public static bool IsBallonVisible() => Player.BallonState == BallonState.active;

    /// <summary>It could fly, but hasn't done so in this kingdom yet.</summary>
    public static bool IsBallonUnlocked() => !IsBallonEnabled() && VisitingHours.IsInvited("Ballon", Config.UnlockByParcelAmount);

    /// <summary>Seconds until the next flight.</summary>
    public static double GetBallonRestTime() => VisitingHours.RestOf(
        Config.CooldownTime * ValueLibrary.Instance!.permanentBallonFrequencyBoosterFactor, BoostResearchType.BalloonProbability, Player.StartTime);

    /// <summary>The rest begins; the first flight needs none.</summary>
    public static void OnBallonActivated(bool unlockImmediately)
    {
        Player.StartTime = VisitingHours.StartOf(Config.CooldownTime, unlockImmediately);
        Player.BallonState = unlockImmediately ? BallonState.active : BallonState.wait;
    }

    public static void OnBallonIsVisible() => Player.BallonState = BallonState.active;
}
