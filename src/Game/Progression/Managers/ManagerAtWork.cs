namespace Brimvale;

/// <summary>The manager who leads the place: starts the boost, and shows how long it lasts or how long the rest after it.</summary>
public sealed class ManagerAtWork : Component
{
    public required ManagerInfo Card { get; init; }

    public required Button Boost { get; init; }

    public required TimerControl Timer { get; init; }

    protected override void OnEnabled()
    {
        BoosterService.OnBoostersUpdated += Refresh;
        ManagerService.OnManagersUpdated += Refresh;
        Refresh();
    }

    protected override void OnDisabled()
    {
        BoosterService.OnBoostersUpdated -= Refresh;
        ManagerService.OnManagersUpdated -= Refresh;
    }

    private void Refresh()
    {
        // The news that took him off the place reaches him, too.
        if (!IsActive || BoosterService.GetBoosterState(Card.BoosterInstanceID)?.BoosterPlayerData is not { } booster) return;
        if (booster.IsInRunningState || booster.IsInCooldownState) Boost.Get<ButtonBase>()!.SetInactive();
        else Boost.Get<ButtonBase>()!.SetActive();
        var duration = booster.IsInCooldownState ? booster.GetFinalCooldownDuration() : booster.GetFinalExecutionDuration();
        var rest = booster.IsInCooldownState ? booster.GetRestCooldownTime()
            : booster.IsInRunningState ? booster.GetRestExecutionTime()
            : booster.GetFinalExecutionDuration() - booster.GetExecutedTimeTillBreak();
        Timer.Boot(duration, rest > TimeSpan.Zero ? rest : duration, booster.IsInRunningState, booster.IsInCooldownState);
    }

    public static Box Build(ManagerInfo card, Action boost)
    {
        var button = Kit.Button("Boost", Hue.Orange, ContentData.getLabelText("Card_Boost"), new ButtonCallback(boost), Kit.Icon("Bolt", "icons/bolt", 56));
        var (clock, hourglass) = (Kit.Icon("Clock", "icons/clock", 42), Kit.Icon("Hourglass", "icons/hourglass", 42));
        var time = Kit.Text("Time", "", 32);
        var timer = new TimerControl { TimeLabel = time.Label, ClockIcon = clock, CooldownIcon = hourglass, OnTimerDone = () => BoosterService.RecheckBoosts() };
        return new Column("AtWork",
            new Row("Mark", Kit.Icon("Check", "icons/check", 44), Kit.Text("Text", ContentData.getLabelText("Card_AtWork"), 32, color: Tone.Green)) { Spacing = 8, Along = Along.Centre },
            button,
            new Row("Rest", timer, clock, hourglass, time) { Spacing = 8, Along = Along.Centre },
            new ManagerAtWork { Card = card, Boost = button, Timer = timer })
        { Spacing = 2 };
    }
}
