/*
 * Spends the simulated gold. Each tick calls BuyCheapest once, which pays for the cheapest of a
 * field, a knight, the collector and research, or waits. The choice is kept in _next while the
 * gold gathers; a purchase clears it, and so does a boss beaten in Fight, since that opens a
 * further field. The Buy methods change the world and note in the row what was bought, and the
 * first purchase of a field can also make a save.
 */
namespace Brimvale.Developer;

public sealed partial class GameSimulationEfficiencyCalc
{
    /// <summary>Other research moves nothing that is simulated.</summary>
    private static readonly HashSet<BoostResearchType> useful =
    [
        BoostResearchType.AbholerLaufen, BoostResearchType.AbholerLaden, BoostResearchType.ArbeiterLaufen, BoostResearchType.ArbeiterLaden,
        BoostResearchType.AllParcelCapacityIncrease, BoostResearchType.AbholerCapacityIncrease, BoostResearchType.KnightDPSIncrease, BoostResearchType.SpecialFightersDPSIncrease,
    ];

    /// <summary>What can't be paid is waited for.</summary>
    private bool BuyCheapest(CSVEfficiencyData row)
    {
        // Searched again only after _next was cleared, so the prices must not change in any other
        // way in between.
        var (price, buy) = _next ??= FindCheapest();
        if (_cash <= price) return false;
        _cash -= price;
        // The gold is taken before this, so that a save made by the purchase holds what is left.
        // The kept values are cleared after it, because income and damage follow from the new
        // levels.
        buy(row);
        (_next, _income, _damage) = (null, null, null);
        return true;
    }

    /// <summary>Of equal prices the first counts.</summary>
    private (double Price, Action<CSVEfficiencyData> Buy) FindCheapest()
    {
        var (field, knight) = (GetCheapestField(), GetCheapestKnight());
        var research = _settings.IgnoreResearch ? CheapestResearchData.None : GetCheapestResearch();
        var (price, buy) = (field.levelPrice, (Action<CSVEfficiencyData>)(entry => BuyField(field, entry)));
        if (!_settings.IgnoreCollector) Offer(World.collectorLevelPrice, BuyCollector);
        if (research.IsValid) Offer(research.Price, entry => BuyResearch(research, entry));
        Offer(knight.currentPrice / Power(BoostResearchType.KnightPriceDecrease), entry => BuyKnight(knight, entry));
        return (price, buy);

        // Only a lower price replaces the offer so far: at 100 each, the field wins over the
        // collector, research and knight.
        void Offer(double other, Action<CSVEfficiencyData> way)
        {
            if (other < price) (price, buy) = (other, way);
        }
    }

    /// <summary>Without a knight only the first; then up to the one that is fought for.</summary>
    private ParcelData GetCheapestField() => _hasBoughtKnight ? Land.Where(field => field.id <= _field).MinBy(field => FormulaService.GetFieldPreis(field, 0))! : Land[0];

    /// <summary>
    /// Compared without the research discount, which divides every knight's price alike and so
    /// can't change the order.
    /// </summary>
    private static KnightData GetCheapestKnight() => Army.MinBy(knight => FormulaService.GetKnightPrice(knight, 0))!;

    private static CheapestResearchData GetCheapestResearch() =>
        CheapestResearchData.Find(isEpicMode: false, static (_, result, _) => useful.Contains(result.GameConfigResearchItem!.ResearchType));

    private void BuyField(ParcelData field, CSVEfficiencyData row)
    {
        (field.levelPrice, field.yield, field.WorkerLoadSpeed) = (FormulaService.GetFieldPreis(field, 1), FormulaService.GetFieldErtrag(field, 1), FormulaService.GetWorkerLoadSpeed(field));
        field.parcelState = ParcelData.ParcelState.active;
        // Raised only after the formulas above have looked one level ahead; raised earlier, the
        // price and yield would be a level too high.
        field.levelCount++;
        (row.ParcelID, row.ParcelLevel, row.Action) = (field.id, field.levelCount, Join(row.Action, Texts.Field));
        // Remove succeeds only once for each id, so later levels of the same field make no further
        // save.
        if (_settings.CreateSaveFiles && _unseenFields.Remove(field.id)) WriteSaveGameNow($"EfficiencyCalculatorParcelUnlock_{field.id}");
    }

    private void BuyKnight(KnightData knight, CSVEfficiencyData row)
    {
        (knight.currentPrice, knight.attack) = (FormulaService.GetKnightPrice(knight, 1), FormulaService.GetKnightDPS(knight, 1));
        knight.levelCount++;
        knight.state = KnightData.State.active;
        // Knight 1 is the first real fighter, as 0 is the player's sword. From here on Tick
        // fights, and fields beyond the first are for sale.
        _hasBoughtKnight |= knight.id == 1;
        (row.KnightID, row.KnightLevel, row.Action) = (knight.id, knight.levelCount, Join(row.Action, Texts.Knight));
    }

    private static void BuyResearch(CheapestResearchData research, CSVEfficiencyData row)
    {
        // Already paid by BuyCheapest. The result holds the progress after the click, which is
        // what the row shows.
        var bought = research.Buy();
        (row.ResearchProgress, row.ResearchTier) = (bought.PlayerResearchProgress!.Value, research.TierData.TierIndex);
        (row.ResearchName, row.Action) = ($"Research '{research.Config.TitleKey}' done", Join(row.Action, Texts.Research));
    }

    private static void BuyCollector(CSVEfficiencyData row)
    {
        (World.collectorLevelPrice, World.collectorCapacity, World.collectorLoadingSpeed) =
            (FormulaService.GetAbholerPreis(1), FormulaService.GetAbholerKapazitaet(1), FormulaService.GetAbholerLoadSpeed(1));
        // The world begins with a level count of 2, so the row shows 1 after the first purchase.
        World.collectorLevelCount++;
        (row.AbholerLevel, row.Action) = (World.collectorLevelCount - 2, Join(row.Action, Texts.Collector));
    }

    /// <summary>
    /// Later texts go behind, as in "Parcel Upgrade, Boss Dead"; ExecuteTillParcel looks for the
    /// purchase at the start.
    /// </summary>
    private static string Join(string before, string text) => before.Length == 0 ? text : $"{before}, {text}";

    /// <summary>Makes a save of the simulated kingdom, to be played from there.</summary>
    private void WriteSaveGameNow(string name)
    {
        var worked = Land.Where(field => field.parcelState == ParcelData.ParcelState.active).Select(field => field.levelCount);
        // Make numbers the knights by their place in the list, so it must end at the first gap:
        // with 0, 1 and 3 hired, only 0 and 1 are taken.
        var hired = Army.TakeWhile(knight => knight.id == 0 || knight.state == KnightData.State.active).Select(knight => knight.levelCount);
        var research = GameDataService.PlayerData.BoostResearchDataCollection;
        // Without a listener the arguments aren't evaluated either, and no world is built.
        SaveCreated?.Invoke(name, TestWorld.Make(content, _cash, diamonds: 0, [.. worked], [.. hired], World.collectorLevelCount, research));
    }
}
