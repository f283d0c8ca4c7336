namespace Brimvale;

/// <summary>
/// The helping hand's times: it strikes for a while and rests for long. Bosses interrupt it, and so does the player who leaves:
/// what is left of its time waits.
/// </summary>
public static class AutoTapperDataService
{
    private static AutoTapperPlayerData Data => DataService.data.AutoTapperPlayerData;

    private static AutoTapperConfig Config => GameDataService.GameConfig.Autotapper;

    private static DateTime Now => TimeService.Current.UTCTime;

    public static bool IsAutoTapperUnlocked() => ShopPlayerDataService.HasPurchasedItem(Config.ShopName);

    /// <summary>It has begun, and neither is its time up nor does it wait for the next wave.</summary>
    public static bool IsAutoTapperRunning() => Data.IsRunning && GetRestRunTime() > 0;

    public static bool IsAutoTapperPaused() => Data is { IsRunning: false, StartTime.IsEmpty: false };

    /// <summary>Seconds between two taps.</summary>
    public static float GetTapsPerSecs() => Config.TapsPerSecs;

    /// <summary>Seconds that it will still strike.</summary>
    public static double GetRestRunTime()
    {
        if (Data.StartTime is not { IsEmpty: false } start) return 0;
        return Math.Max(0, ((TimeSpan)Config.RunTime - Spans.Between(start, Data.IsRunning ? Now : Data.StopTime)).TotalSeconds);
    }

    /// <summary>Seconds that it will still rest.</summary>
    public static double GetRestCoolTime() =>
        Data.LastUsedTime is { IsEmpty: false } end ? Math.Max(0, ((TimeSpan)Config.Cooldown - Spans.Between(end, Now)).TotalSeconds) : 0;

    public static void OnAutoTapperStart()
    {
        Data.StartTime = Data.StopTime = Now;
        Data.IsRunning = true;
        QuestService.UpdateByUsedQuestValue(1, Quest.QuestType.Autotapper);
    }

    public static void OnAutoTapperPause() => Pause(Now);

    /// <summary>It has done nothing since then. Once its time is up there is nothing to pause.</summary>
    public static void Pause(DateTime since)
    {
        if (!Data.IsRunning || (DateTime)Data.StartTime + Config.RunTime <= since) return;
        Data.StopTime = since;
        Data.IsRunning = false;
    }

    public static void ContinueAutoTapper()
    {
        if (!IsAutoTapperPaused()) return;
        Data.StartTime = Data.StopTime = Now - Spans.Between(Data.StartTime, Data.StopTime);
        Data.IsRunning = true;
    }

    /// <summary>Its rest begins when its time is up. Asked every frame.</summary>
    public static void Follow()
    {
        if (!Data.IsRunning || GetRestRunTime() > 0) return;
        var end = (DateTime)Data.StartTime + Config.RunTime;
        if (Data.LastUsedTime < end) Data.LastUsedTime = end;
    }
}
