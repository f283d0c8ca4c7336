using Brimvale.DTO;
using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>A new kingdom's roster. The first knight costs 50 gold, a fifth more with each level, and does 5 damage a second and 3 more.</summary>
public sealed class Army : IDisposable
{
    private readonly SavedGame _save = new();

    public Army()
    {
        Runtime.Current.Scenes.Add(ValueLibrary.Build());
        ValueLibrary.Instance!.InitValueLibrary();
        KnightRoster.Complete(Battle);
        var row = _save.Config.FormulaCollection.FormulaExtensions.GetKnight(1)!;
        (row.PriceStart, row.PriceIncrease, row.DPSStart, row.DPSIncrease) = (50, 1.2, 5, 3);
    }

    public SavedGame Save => _save;

    public BattleData Battle => _save.World.Battlefield;

    public KnightData First => Battle.knights![1];

    /// <summary>As if bought before.</summary>
    public KnightData Hire(int id, int level, double damage)
    {
        var knight = Battle.knights![id];
        (knight.state, knight.levelCount, knight.attack) = (KnightData.State.active, level + 2, damage);
        return knight;
    }

    /// <summary>Research that adds up to a whole bonus of so many percent.</summary>
    public void Research(BoostResearchType type, float percent)
    {
        var item = BoostResearchService.Get(type)!;
        item.Tiers[0].TotalEffectBonus = percent;
        _save.Player.BoostResearchDataCollection.Create(item.ItemID, item.Tiers[0].TierIndex, false).Value = item.Tiers[0].AmountClicks;
    }

    public void Dispose() => _save.Dispose();
}
