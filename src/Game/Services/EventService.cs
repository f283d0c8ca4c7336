namespace Brimvale;

/// <summary>The way into a live event: a kingdom that is open for a while.</summary>
public static class EventService
{
    private static EventCollection? Events => Controls.PlayerData.GetRemoteConfigEvents();

    public static bool IsPlayingEvent => GameDataService.PlayerData.EventConfig != null;

    public static bool HasActiveEvent => Events?.HasActiveEvent(TimeService.Current.UTCTime) ?? false;

    public static void PlayEvent()
    {
        if (Events is { IsValid: true } events) PrestigeService.EnterPrestige(events.Events![0].KingdomId, events.Events[0]);
    }
}
