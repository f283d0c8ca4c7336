namespace Brimvale;

/// <summary>A special fighter strikes for a while, then rests. Both are the times of his booster, of which he has one at most.</summary>
public sealed class MagusBoost(MagusConfig config, MagusData data)
{
    public BoosterRunningState State => Booster?.BoosterRunningState ?? BoosterRunningState.None;

    /// <summary>He waits to be asked, strikes or rests; after the rest he needs no asking.</summary>
    public bool IsGranted => Booster != null;

    /// <summary>Of the strikes, which stand still while paused, or of the rest.</summary>
    public TimeSpan TimeLeft => Booster is not { } booster ? TimeSpan.Zero : booster.BoosterRunningState switch
    {
        BoosterRunningState.Running => booster.GetRestExecutionTime(),
        BoosterRunningState.Paused => booster.GetExecutionRestTimeFromLastBreak(),
        BoosterRunningState.Cooldown => booster.GetRestCooldownTime(),
        _ => TimeSpan.Zero,
    };

    /// <summary>The whole time of which that is left.</summary>
    public TimeSpan WholeTime => Spans.Seconds(State == BoosterRunningState.Cooldown ? config.FinalCooldownDuration : config.FinalBoostDuration);

    private BoosterPlayerData? Booster => GameDataService.PlayerData.BoosterPlayerDataCollection.Get(data.BoosterInstanceId);

    /// <summary>He is ready, and waits to be asked.</summary>
    public void Grant()
    {
        Remove();
        if (BoosterService.GetBooster(config.SpecialFighterBoosterDefId) is not { } booster || !BoosterService.GrantBooster(Fit(booster), out var id)) return;
        data.BoosterInstanceId = id;
        data.BoostRunningState = BoostState.None;
        data.BoostTimeIncrease = config.FinalBoostDuration;
    }

    /// <summary>Begins to strike, or goes on. Who rests isn't disturbed.</summary>
    /// <returns>True when the strikes begin anew.</returns>
    public bool Start()
    {
        var before = State;
        if (before is BoosterRunningState.Running or BoosterRunningState.Cooldown) return false;
        if (Booster == null) Grant();
        BoosterService.StartBoosterInstance(data.BoosterInstanceId);
        // The catalogue knows only how long all of them rest.
        if (Booster is { } booster) booster.ExitCooldownTime = (DateTime)booster.EnteredCooldownTime + Spans.Seconds(config.FinalCooldownDuration);
        return before == BoosterRunningState.None;
    }

    public void Pause()
    {
        if (State == BoosterRunningState.Running) BoosterService.StopBooster(data.BoosterInstanceId);
    }

    /// <summary>He has done nothing since then.</summary>
    public void Pause(DateTime since)
    {
        if (State != BoosterRunningState.Running) return;
        Booster!.BoosterRunningState = BoosterRunningState.Paused;
        Booster.BoosterBreakTime = since;
    }

    /// <summary>The strikes are over, and the rest begins.</summary>
    public void Finish()
    {
        if (BoosterService.GetBoosterState(data.BoosterInstanceId) is not { } state) return;
        BoosterService.GoCooldown(Fit(state.BoosterConfig), data.BoosterInstanceId);
        data.LastActiveTime = TimeService.Current.UTCTime;
        data.BoostRunningState = BoostState.Cooldown;
    }

    /// <summary>The rest is over, in time or before.</summary>
    public void Remove()
    {
        if (Booster != null) BoosterService.RemoveBooster(data.BoosterInstanceId, quiet: true);
        data.BoosterInstanceId = default;
    }

    /// <summary>Research has changed how long he strikes and rests: that counts for what he is doing now.</summary>
    public void Refit()
    {
        if (Booster is not { } booster) return;
        if (booster.IsInCooldownState)
        {
            booster.ExitCooldownTime = (DateTime)booster.EnteredCooldownTime + Spans.Seconds(config.FinalCooldownDuration);
            return;
        }
        booster.EnteredCooldownTime = (DateTime)booster.EnteredCooldownTime + Spans.Seconds(config.FinalBoostDuration - data.BoostTimeIncrease);
        data.BoostTimeIncrease = config.FinalBoostDuration;
    }

    private BoosterConfig Fit(BoosterConfig booster)
    {
        var own = booster.Clone();
        own.BoostDuration = Spans.Seconds(config.FinalBoostDuration);
        own.CooldownDuration = Spans.Seconds(config.FinalCooldownDuration);
        return own;
    }
}
