namespace Brimvale.DTO;

public sealed class ManagerDefinitionConfig
{
    private StepList? _runSpeeds, _loadSpeeds, _boostTimes;

    public SerializableGuid ID { get; set; }
    public SerializableGuid BoosterConfigID { get; set; }
    /// <summary>From so many managers bought to so many, both included.</summary>
    public Vector2 OfferRange { get; set; }
    /// <summary>Percent, from low to high.</summary>
    public string RunSpeedSteps { get; set; } = null!;
    /// <summary>Percent, from low to high.</summary>
    public string LoadSpeedSteps { get; set; } = null!;
    /// <summary>Seconds, from low to high.</summary>
    public string BoostTimeSteps { get; set; } = null!;
    /// <summary>The free manager that comes with every field; never on offer.</summary>
    public bool IsDefault { get; set; }
    /// <summary>The skin of the manager's figure.</summary>
    public string SlotID { get; set; } = null!;
    [TextId] public string ManagerHeadlineKey { get; set; } = null!;
    public string Name { get; set; } = null!;
    /// <summary>After so many purchases this manager comes for certain; -1 for never.</summary>
    public int OfferForce { get; set; } = -1;

    public float MaxRunSpeed => RunSpeeds.Highest;

    public float MaxLoadSpeed => LoadSpeeds.Highest;

    private StepList RunSpeeds => _runSpeeds ??= new(RunSpeedSteps);

    private StepList LoadSpeeds => _loadSpeeds ??= new(LoadSpeedSteps);

    private StepList BoostTimes => _boostTimes ??= new(BoostTimeSteps);

    public float GetRunSpeed() => RunSpeeds.Roll();

    public float GetLoadSpeed() => LoadSpeeds.Roll();

    public float GetBoostTime() => BoostTimes.Roll();

    /// <summary>No bought manager is slow at both: one of two lowest rolls is raised by a step.</summary>
    public void RecheckRunAndLoadSpeed(ref float run, ref float load)
    {
        if (run != RunSpeeds.Values[0] || load != LoadSpeeds.Values[0]) return;
        if (Chance.Random.Next(2) == 1) run = RunSpeeds.Values[1];
        else load = LoadSpeeds.Values[1];
    }
}

public sealed class ManagerPrice
{
    public double StartPrice { get; set; }
    /// <summary>The factor from each purchase to the next.</summary>
    public double PriceIncrease { get; set; }

    public double CalculateManagerPrice(int stack) => StartPrice * Math.Pow(PriceIncrease, stack);
}
