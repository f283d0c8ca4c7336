namespace Brimvale;

/// <summary>
/// Brings what a save stores of prices, yields and strengths in line with the formulas in force: at each start, all of it is worked
/// out anew from the levels alone.
/// </summary>
public static class PatchService
{
    // Records count from here: the first level that is bought makes it 3.
    private const int BaseLevel = 2;

    // Prices leave the range of numbers long before.
    private const int MostLevels = 100_000;

    public static void Init()
    {
        var player = GameDataService.PlayerData;
        var version = GameDataService.GameConfig.GameVersion;
        if (player.Version < version) player.AmountBugReports = player.DevBugReports = 0;
        foreach (var field in DataService.data.ParcelDataCollection.ParcelDatas) PatchField(field);
        PatchCollector(DataService.data);
        var roster = DataService.data.Battlefield.knights ?? [];
        foreach (var knight in roster) PatchKnight(knight, roster);
        player.Version = version;
    }

    private static int Bought(int levelCount) => Math.Clamp(levelCount - BaseLevel, 0, MostLevels);

    private static void PatchField(ParcelData field)
    {
        var levels = Bought(field.levelCount);
        if (field is { slotName: "wheat", MaxLevelOnSlot: 0 }) field.MaxLevelOnSlot = levels;
        (field.levelCount, field.yield, field.levelPrice) = (BaseLevel, 0, 0);
        field.WorkerLoadSpeed = FormulaService.GetWorkerLoadSpeed(field);
        field.yield = FormulaService.GetFieldErtrag(field, levels);
        field.levelPrice = FormulaService.GetFieldPreis(field, levels);
        field.levelCount = levels + BaseLevel;
    }

    private static void PatchCollector(PlayerWorldData world)
    {
        var levels = Bought(world.collectorLevelCount);
        (world.collectorLevelCount, world.collectorLoadingSpeed, world.collectorLevelPrice, world.collectorCapacity) = (BaseLevel, 0, 0, 0);
        world.collectorLevelPrice = FormulaService.GetAbholerPreis(levels);
        world.collectorCapacity = FormulaService.GetAbholerKapazitaet(levels);
        world.collectorLoadingSpeed = FormulaService.GetAbholerLoadSpeed(levels);
        world.collectorLevelCount = levels + BaseLevel;
    }

    /// <summary>
    /// Each claimed skill counts at the level that opened it, so the levels above grow from there. Whoever claimed it later hits
    /// harder than that, and keeps his strength.
    /// </summary>
    private static void PatchKnight(KnightData knight, List<KnightData> roster)
    {
        var (levels, earned) = (Bought(knight.levelCount), knight.attack);
        (knight.levelCount, knight.skillCount, knight.currentPrice, knight.attack) = (BaseLevel, 1, 0, 0);
        if (knight is { type: KnightData.Type.finger, state: not KnightData.State.active })
        {
            // The first knight brings the player's own weapon along.
            var isHired = roster.Exists(first => first is { id: 1, state: KnightData.State.active });
            knight.state = isHired ? KnightData.State.active : KnightData.State.inactive;
            if (isHired) levels = Math.Max(levels, 1);
        }
        var claimed = knight.skills.FindAll(skill => skill is { state: KnightSkillData.State.claimed, startLevel: >= 1 });
        for (var level = 1; level <= levels; level++)
        {
            knight.currentPrice = FormulaService.GetKnightPrice(knight, 1);
            // The player's own weapon begins with its first damage.
            knight.attack = FormulaService.GetKnightDPS(knight, knight.type == KnightData.Type.finger && level == 1 ? 0 : 1);
            knight.levelCount = level + BaseLevel;
            foreach (var skill in claimed)
                if (skill.startLevel == level) UpdateAttack(knight);
        }
        if (levels > 0 && earned > knight.attack) knight.attack = earned;
    }

    /// <summary>Lets the knight hit harder for another claimed skill.</summary>
    public static void UpdateAttack(KnightData knight)
    {
        knight.skillCount++;
        knight.attack *= GameDataService.GameConfig.KnightsCollection.SkillUpgradeFactor;
    }
}
