namespace Brimvale;

/// <summary>The army of a new kingdom: the tap weapon and nine knights, none of them hired.</summary>
public static class KnightRoster
{
    private const int Count = 10;
    private const int SkillCount = 10;
    private const int SkillDiamonds = 6;
    private const int SkillPriceFactor = 5;

    public static IEnumerable<KnightData> Create() => Enumerable.Range(0, Count).Select(id => new KnightData
    {
        id = id,
        type = id == 0 ? KnightData.Type.finger : KnightData.Type.knight,
        levelCount = 2,
        skillCount = 1,
        skills = [.. Enumerable.Range(1, SkillCount).Select(skill => CreateSkill(id, skill * KnightTraining.LevelsPerSkill))],
    });

    private static KnightSkillData CreateSkill(int knight, int startLevel) => new()
    {
        startLevel = startLevel,
        supercashPrice = SkillDiamonds,
        price = ValueLibrary.Instance!.GetFactoryLevelCosts(knight, startLevel) * SkillPriceFactor,
    };
}
