using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>The remote document "Balancing", which tunes a game that is already out.</summary>
public sealed class GameBalanacing
{
    public SerializableVersion Version { get; set; }
    public FormulaContext? FormulaContext { get; set; }
    public FormulaExtensions? FormulaExtensions { get; set; }
    public PrestigeConfigCollection? PrestigeConfigCollection { get; set; }
    public BattlefieldConfigCollection? BattlefieldConfigCollection { get; set; }

    [JsonIgnore] public bool IsValid => FormulaContext != null;

    /// <summary>Tunes the configuration, which keeps each part that the document lacks.</summary>
    /// <returns>False when the document is refused as a whole: it has no formulas, or a number that is none.</returns>
    public bool ApplyTo(GameConfig config)
    {
        if (!IsValid || !RecordNumbers.AreSound(this)) return false;
        if (PrestigeConfigCollection is { PrestigeConfigs: not null } kingdoms) config.PrestigeConfigCollection.Patch(kingdoms);
        config.FormulaCollection.FormulaContext = FormulaContext!;
        if (FormulaExtensions is { Parcels.Count: > 0, Knights.Count: > 0 } rows) config.FormulaCollection.FormulaExtensions = rows;
        if (BattlefieldConfigCollection is { BattlefieldStartInfo: not null, BattlefieldIncreaseValues.Count: > 0 } battles)
        {
            battles.BossFightDuration ??= config.BattlefieldConfigCollection.BossFightDuration;
            config.BattlefieldConfigCollection = battles;
        }
        return true;
    }
}
