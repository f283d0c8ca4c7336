namespace Brimvale.DTO;

/// <summary>The wounded orks; all others have their full strength.</summary>
public sealed class OrksPlayerCollection
{
    public List<OrkPlayerData> OrkPlayerData { get; set; } = null!;

    public OrkPlayerData? Get(GridCell cell)
    {
        foreach (var ork in OrkPlayerData)
            if (ork.GridPosition == cell) return ork;
        return null;
    }

    /// <summary>By all together.</summary>
    public double GetLostHP(double wholeHP)
    {
        var lost = 0.0;
        foreach (var ork in OrkPlayerData) lost += Math.Clamp(wholeHP - ork.RestHP, 0, wholeHP);
        return lost;
    }

    public OrkPlayerData Create(GridCell cell, double hp)
    {
        var ork = new OrkPlayerData { GridPosition = cell, RestHP = hp };
        OrkPlayerData.Add(ork);
        return ork;
    }

    public void Remove(GridCell cell)
    {
        if (Get(cell) is { } ork) OrkPlayerData.Remove(ork);
    }

    public void Clear() => OrkPlayerData.Clear();
}

public sealed class OrkPlayerData : IOrkPlayerData
{
    public int ID { get; set; }
    public double RestHP { get; set; }
    public GridCell GridPosition { get; set; }
}

public sealed class BossPlayerData : IOrkPlayerData
{
    /// <summary>Empty while no boss waits.</summary>
    public string? BossSkin { get; set; }
    /// <summary>Of the boss beaten last: the next one looks different.</summary>
    public string? LastBossSkin { get; set; }
    public int ID { get; set; }
    public double RestHP { get; set; }
    public GridCell GridPosition { get; set; }
    /// <summary>The fight has begun; without hit points left, it is won.</summary>
    public bool HasUnlocked { get; set; }
    /// <summary>Seconds left to beat the boss.</summary>
    public double RestTime { get; set; }
    /// <summary>The kind of the next boss.</summary>
    public int BossType { get; set; }

    public void Clear()
    {
        HasUnlocked = false;
        RestHP = 0;
    }
}
