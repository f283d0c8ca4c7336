/*
 * Holds the player's records of help bubbles in one list, where each record has an id of its own,
 * by which Remove finds it, and the id of its tip, by which GetByDefinition does.
 */
namespace Brimvale.DTO;

public sealed class HelpToolTipsPlayerDataCollection
{
    public List<HelpToolTipPlayerData> PlayerDataToolTips { get; set; } = null!;

    public HelpToolTipPlayerData? GetByDefinition(SerializableGuid toolTipDef) =>
        PlayerDataToolTips.Find(tip => tip.HelpToolTipID == toolTipDef);

    /// <summary>
    /// Appends without looking for a record of the same tip: ask GetByDefinition first, since it
    /// returns only the earliest match.
    /// </summary>
    public HelpToolTipPlayerData Create(SerializableGuid toolTipDef)
    {
        var tip = new HelpToolTipPlayerData { ID = SerializableGuid.New(), HelpToolTipID = toolTipDef };
        PlayerDataToolTips.Add(tip);
        return tip;
    }

    public bool Remove(SerializableGuid instanceId) => PlayerDataToolTips.Find(tip => tip.ID == instanceId) is { } found && PlayerDataToolTips.Remove(found);

    public void Clear() => PlayerDataToolTips.Clear();
}

public sealed class HelpToolTipPlayerData
{
    public SerializableGuid ID { get; set; }
    public SerializableGuid HelpToolTipID { get; set; }
    public SerializableDatetime? ShowTime { get; set; }
    [Deadline] public SerializableDatetime? NextShowTime { get; set; }
    public bool HasPlayerClickedAway { get; set; }
}
