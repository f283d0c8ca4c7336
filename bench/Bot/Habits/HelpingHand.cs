namespace Brimvale.Bots.Habits;

/// <summary>Lets the helping hand strike as soon as it has rested.</summary>
internal sealed class HelpingHand(Hands hands) : IHabit
{
    private const double Pause = 15;

    private double _next;

    public bool Act()
    {
        if (Time.Real < _next || !UI.IsGameFree || !AutoTapperDataService.IsAutoTapperUnlocked() || !Controls.Battlefield.IsBattlefieldFighting()) return false;
        _next = Time.Real + Pause;
        return AutoTapperDataService.GetRestRunTime() == 0 && AutoTapperDataService.GetRestCoolTime() == 0 && hands.Finger.Tap(AutoTapper.Current!, "Booster");
    }
}
