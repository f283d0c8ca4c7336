namespace Brimvale;

/// <summary>The running session of a kingdom's world: starts it, and keeps the times of playing and of being away.</summary>
public sealed partial class DataService : Component
{
    private static ref PlayerWorldData? _data => ref Session.Current.WorldData;

    public static DataService? instance
    {
        get => Session.Current.DataService;
        private set => Session.Current.DataService = value;
    }

    /// <summary>The world that is played.</summary>
    public static PlayerWorldData data { get => _data!; set => _data = value; }

    public static bool HasData => _data != null;

    /// <summary>For developers: every price counts as affordable.</summary>
    public static bool endlessMoney
    {
        get => Session.Current.HasEndlessMoney;
        set => Session.Current.HasEndlessMoney = value;
    }

    private static DateTime Now => TimeService.Current.UTCTime;

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }

    /// <summary>From one value to another with the number of invited friends, of whom 20 count.</summary>
    public static float GetInviteBonus(float from, float to)
    {
        var most = GameDataService.GameConfig.RewardConfig.FriendsForDouble;
        return from + (to - from) * (Math.Clamp(Controls.BrimvalePlayer.InvitedFriends, 0, most) / (float)most);
    }

    /// <summary>Films count anew a day after the first.</summary>
    public static void HandleAdSession()
    {
        if (data.adSessionDate is { IsEmpty: false } start && Now - start <= TimeSpan.FromHours(24)) return;
        data.adSessionDate = Now;
        data.AdCount = 0;
        data.AdSend5 = data.AdSend10 = data.AdSend20 = false;
    }

    public static void SetEndlessMoney()
    {
        endlessMoney = !endlessMoney;
        News.Tell();
    }
}

public sealed partial class Session
{
    internal PlayerWorldData? WorldData;
    internal DataService? DataService;
    internal bool HasEndlessMoney;
}
