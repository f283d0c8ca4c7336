namespace Brimvale.DTO;

/// <summary>What the battle knows of an enemy's kind, be it ork or boss.</summary>
public interface IOrkGameConfig
{
    int ID { get; }
    string Asset { get; }
}

/// <summary>What the battle keeps of an enemy, be it ork or boss.</summary>
public interface IOrkPlayerData
{
    double RestHP { get; set; }
    GridCell GridPosition { get; set; }
}
