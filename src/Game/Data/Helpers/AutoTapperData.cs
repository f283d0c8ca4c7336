namespace Brimvale.DTO;

public sealed class AutoTapperConfig
{
    /// <summary>Despite its name the seconds between two taps.</summary>
    public float TapsPerSecs { get; set; }
    public SerializableTimespan Cooldown { get; set; } = null!;
    public SerializableTimespan RunTime { get; set; } = null!;
    [Product] public string ShopName { get; set; } = null!;
}

public sealed class AutoTapperPlayerData
{
    /// <summary>Start of the run; moves on by every pause, so that the rest stays the same.</summary>
    public SerializableDatetime? StartTime { get; set; }
    public SerializableDatetime? LastUsedTime { get; set; }
    public SerializableDatetime? StopTime { get; set; }
    public bool IsRunning { get; set; }

    public AutoTapperPlayerData Clone() => (AutoTapperPlayerData)MemberwiseClone();
}
