namespace Brimvale;

/// <summary>The running session of a kingdom's world.</summary>
public sealed partial class DataService : Component
{
    [ThreadStatic]
    private static PlayerWorldData? _data;

    [field: ThreadStatic]
    public static DataService? instance { get; private set; }

    /// <summary>The world that is played.</summary>
    public static PlayerWorldData data { get => _data!; set => _data = value; }

    public static bool HasData => _data != null;

    /// <summary>For developers: every price counts as affordable.</summary>
    [field: ThreadStatic]
    public static bool endlessMoney { get; set; }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed() => instance = null;

    /// <summary>Lets the features write their state into the records; the file is written by the player's data.</summary>
    public static void SaveData()
    {
    }
}
