namespace Brimvale;

/// <summary>A booster that the player owns, with its entry in the catalogue.</summary>
public readonly record struct BoosterState(BoosterConfig BoosterConfig, BoosterPlayerData BoosterPlayerData);
