using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>
/// A booster that the player owns. Its run and its cool-down are stored as dates, so they go on while the game is closed.
/// </summary>
public sealed class BoosterPlayerData
{
    public SerializableGuid InstanceId { get; set; }
    public SerializableGuid BoosterId { get; set; }
    /// <summary>When the present run began: at the grant, the start or the last resumption.</summary>
    public SerializableDatetime? BoostExecutedTime { get; set; }
    [Deadline] public SerializableDatetime? EnteredCooldownTime { get; set; }
    [Deadline] public SerializableDatetime? ExitCooldownTime { get; set; }
    public SerializableDatetime? BoosterBreakTime { get; set; }
    /// <summary>How many further grants lengthened this booster.</summary>
    public int CurrentStack { get; set; }
    public BoosterRunningState BoosterRunningState { get; set; }
    public float DurationIncreaseSecs { get; set; }
    public float CooldownReduceSecs { get; set; }
    /// <summary>Only in old saves, which had no <see cref="BoosterRunningState"/>.</summary>
    public bool IsRunning { get; set; }

    /// <summary>The end of the run with research. The cool-down's end does not move along: a longer run eats into it.</summary>
    public SerializableDatetime? FinalEnteredCooldownTime => Move(EnteredCooldownTime, DurationIncreaseSecs);

    public SerializableDatetime? FinalExitCooldownTime => Move(ExitCooldownTime, -CooldownReduceSecs);

    [JsonIgnore] public bool IsInRunningState => BoosterRunningState == BoosterRunningState.Running;

    [JsonIgnore] public bool IsInPausedState => BoosterRunningState == BoosterRunningState.Paused;

    [JsonIgnore] public bool IsInNoneState => BoosterRunningState == BoosterRunningState.None;

    [JsonIgnore] public bool IsInCooldownState => BoosterRunningState == BoosterRunningState.Cooldown;

    [JsonIgnore] public bool IsOnHoldState => IsInNoneState || IsInPausedState;

    private static DateTime Now => TimeService.Current.UTCTime;

    public TimeSpan GetExecutionDuration() => Spans.Between(BoostExecutedTime, EnteredCooldownTime);

    public TimeSpan GetCooldownDuration() => Spans.Between(EnteredCooldownTime, ExitCooldownTime);

    public TimeSpan GetFinalExecutionDuration() => Spans.Between(BoostExecutedTime, FinalEnteredCooldownTime);

    public TimeSpan GetFinalCooldownDuration() => Spans.Between(FinalEnteredCooldownTime, FinalExitCooldownTime);

    public TimeSpan GetExecutedTimeTillBreak() => Spans.Between(BoostExecutedTime, BoosterBreakTime);

    /// <summary>What was left of the run at the last pause; nearly whole seconds show as whole ones.</summary>
    public TimeSpan GetExecutionRestTimeFromLastBreak()
    {
        var seconds = Spans.Between(BoosterBreakTime, FinalEnteredCooldownTime).TotalSeconds;
        var whole = Math.Ceiling(seconds);
        return Spans.Seconds(whole - seconds < 0.1 ? whole : seconds);
    }

    public TimeSpan GetRestExecutionTime() => Spans.Between(Now, FinalEnteredCooldownTime);

    /// <summary>How long the booster ran since then.</summary>
    public TimeSpan GetExecutedTime(DateTime lastSessionTime) =>
        (Spans.Between(lastSessionTime, FinalEnteredCooldownTime) - GetRestExecutionTime()).Duration();

    public TimeSpan GetRestCooldownTime() => Spans.Between(Now, FinalExitCooldownTime);

    public bool IsBoosterRunning() => IsInRunningState && IsWithinRun();

    public bool IsBoosterCooldown() => IsInCooldownState && Now >= FinalEnteredCooldownTime && Now < FinalExitCooldownTime;

    public bool IsBoosterAvailable() => !IsBoosterRunning() && !IsBoosterCooldown() || IsInRunningState && Now >= FinalExitCooldownTime;

    public bool IsBoosterRunningDone() => IsInRunningState && Now >= FinalEnteredCooldownTime;

    public bool IsBoosterCooldownDone() => IsInCooldownState && Now >= FinalExitCooldownTime;

    /// <summary>Gives the run another length; the cool-down keeps its own and follows it.</summary>
    public void SetDuration(double seconds)
    {
        var cooldown = GetCooldownDuration();
        var end = (DateTime)BoostExecutedTime + Spans.Seconds(seconds);
        EnteredCooldownTime = end;
        ExitCooldownTime = end + cooldown;
    }

    private bool IsWithinRun() => Now >= BoostExecutedTime && Now < FinalEnteredCooldownTime;

    private static SerializableDatetime? Move(SerializableDatetime? time, float seconds) =>
        time is null or { IsEmpty: true } ? time : time.dateTime + Spans.Seconds(seconds);
}

public enum BoosterRunningState
{
    None,
    Running,
    Paused,
    Cooldown,
}
