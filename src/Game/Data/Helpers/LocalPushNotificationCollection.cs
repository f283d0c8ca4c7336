/*
 * Pairs the authored kinds of notification, which are looked up by name, with the player's
 * records, which are looked up by number and hold a time to show.
 */
namespace Brimvale.DTO;

public sealed class LocalPushNotificationCollection
{
    public List<LocalPushNotificationConfig> LocalPushNotifications { get; set; } = null!;

    /// <summary>
    /// Upper and lower case count as the same; an unknown name gives null.
    /// </summary>
    public LocalPushNotificationConfig? Get(string name) =>
        LocalPushNotifications.Find(kind => string.Equals(kind.Name, name, StringComparison.OrdinalIgnoreCase));
}

public sealed class LocalPushNotificationConfig
{
    /// <summary>A notification replaces the one scheduled before under the same id.</summary>
    public int ID { get; set; }
    public string Name { get; set; } = null!;
    [TextId] public string TitleKey { get; set; } = null!;
    [TextId] public string DescriptionKey { get; set; } = null!;
    public SerializableTimespan? CallTime { get; set; }
}

/// <summary>The kinds of notification that were ever scheduled in this kingdom.</summary>
public sealed class LocalPushPlayerDataCollection
{
    public List<LocalPushPlayerData> LocalPushPlayerDatas { get; set; } = null!;

    public LocalPushPlayerData? Get(int id) => LocalPushPlayerDatas.Find(data => data.ID == id);

    /// <summary>
    /// Looks before it appends, so a second call with the same id returns the first call's record.
    /// A new record has no ShowTime until the caller sets one.
    /// </summary>
    public LocalPushPlayerData Ensure(int id)
    {
        if (Get(id) is { } known) return known;
        var data = new LocalPushPlayerData { ID = id };
        LocalPushPlayerDatas.Add(data);
        return data;
    }

    public void Clear() => LocalPushPlayerDatas.Clear();
}

public sealed class LocalPushPlayerData
{
    public int ID { get; set; }
    [Deadline] public SerializableDatetime? ShowTime { get; set; }
}
