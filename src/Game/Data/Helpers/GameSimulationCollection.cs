namespace Brimvale.DTO;

/// <summary>What designers look at when they balance the game: see the simulator and its workbench.</summary>
public sealed class GameSimulationCollection
{
    /// <summary>Seconds of a worker's round.</summary>
    public float ParcelWorkerTime { get; set; }

    public List<GameSimulationParcel> Simulations { get; set; } = [];

    /// <summary>In the order of the army.</summary>
    public List<GameSimulationKnight> Knights { get; set; } = [];

    public List<GameSimBattleField> BattleFields { get; set; } = [];

    /// <summary>Levels of a knight that are compared with hiring the next one.</summary>
    public int EfficiencyCheckMaxLevel { get; set; } = 100;

    /// <summary>Levels that are tried against a boss.</summary>
    public int CheckLevels { get; set; } = 100;

    public SimulatorSettings Simulator { get; set; } = new();
}

public sealed class GameSimulationParcel
{
    public int ParcelId { get; set; }
    public int ParcelLevel { get; set; }
}

public sealed class GameSimulationKnight
{
    /// <summary>The field whose income pays for him; 0 for the usual one.</summary>
    public int ParcelId { get; set; }

    public int KnightLevel { get; set; }
}

public sealed class GameSimBattleField
{
    public int ParcelId { get; set; }

    /// <summary>Who fights there.</summary>
    public List<int> KnightIds { get; set; } = [];
}

public sealed class SimulatorSettings
{
    /// <summary>The kingdom's factor.</summary>
    public float PrestigeFactor { get; set; } = 1;

    /// <summary>Percent: what the fields' cards give.</summary>
    public float ResourceFactor { get; set; } = 100;

    /// <summary>What the heroes on the towers add to the knights' damage, when they fight.</summary>
    public float WizardDPSFactor { get; set; } = 1;
    public float DruidDPSFactor { get; set; } = 1;
    public bool EnableSpecialFighter { get; set; }

    public int SimulateBossFightTill { get; set; } = 10;
    public double RunTillSimpleIdleCash { get; set; }
    public double RunSeconds { get; set; }
    public bool CreateSaveFiles { get; set; }
    public bool UnlockAllResearchFormBeginning { get; set; }
    public bool IgnoreResearch { get; set; }
    public bool IgnoreCollector { get; set; }

    /// <summary>A row for each second, also when nothing happened.</summary>
    public bool ExportEmptyActions { get; set; }
}
