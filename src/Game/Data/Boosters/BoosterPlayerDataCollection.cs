namespace Brimvale.DTO;

public sealed class BoosterPlayerDataCollection
{
    public List<BoosterPlayerData> Boosters { get; set; } = null!;
    public SerializableVersion Version { get; set; }

    public BoosterPlayerData? Get(SerializableGuid id) => Boosters.Find(id, static (booster, id) => booster.InstanceId == id);

    public bool Has(SerializableGuid id) => Get(id) != null;

    public BoosterPlayerData? GetBoosterDef(SerializableGuid id) => Boosters.Find(booster => booster.BoosterId == id);

    /// <summary>The new booster has no dates yet: whoever grants it sets them.</summary>
    public BoosterPlayerData AddBooster(BoosterConfig config)
    {
        var booster = new BoosterPlayerData
        {
            InstanceId = SerializableGuid.New(),
            BoosterId = config.ID,
            BoostExecutedTime = new(),
            EnteredCooldownTime = new(),
            ExitCooldownTime = new(),
        };
        Boosters.Add(booster);
        return booster;
    }

    public void Remove(SerializableGuid instanceId)
    {
        if (Get(instanceId) is { } booster) Boosters.Remove(booster);
    }

    /// <summary>The player moves to another kingdom: only boosters that may go along stay.</summary>
    public void Clear(BoosterCollection catalogue) => Boosters.RemoveAll(booster => !catalogue.Travels(booster));

    public void Patch(SerializableVersion gameVersion)
    {
        if (Version < gameVersion)
        {
            foreach (var booster in Boosters.Where(booster => booster.IsRunning))
            {
                booster.BoosterRunningState = BoosterRunningState.Running;
                booster.IsRunning = false;
            }
        }
        Version = gameVersion;
    }
}
