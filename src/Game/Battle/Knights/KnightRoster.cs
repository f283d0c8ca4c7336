namespace Brimvale;

/// <summary>The army of a kingdom: the tap weapon and the catalogue's knights. At first none of them is hired.</summary>
public static class KnightRoster
{
    private const int SkillCount = 10;

    /// <summary>Adds whoever is missing: the catalogue may have grown since the kingdom began.</summary>
    public static void Complete(BattleData battle)
    {
        var known = battle.knights ?? [];
        var missing = GameDataService.GameConfig.KnightsCollection.GetKnights().Where(knight => !known.Exists(data => data.id == knight.ID));
        battle.knights = [.. known.Concat(missing.Select(knight => Create(knight.ID))).OrderBy(knight => knight.id)];
    }

    internal static KnightData Create(int id) => new()
    {
        id = id,
        type = id == 0 ? KnightData.Type.finger : KnightData.Type.knight,
        levelCount = 2,
        skillCount = 1,
        skills = [.. Enumerable.Range(1, SkillCount).Select(skill => CreateSkill(id, skill * KnightTraining.LevelsPerSkill))],
    };

    private static KnightSkillData CreateSkill(int knight, int startLevel) => new()
    {
        startLevel = startLevel,
        supercashPrice = ValueLibrary.Instance!.SkillSkipPrice,
        price = ValueLibrary.Instance!.GetFactoryLevelCosts(knight, startLevel) * ValueLibrary.Instance!.SkillPriceFactor,
    };
}
