namespace Brimvale.Developer;

/// <summary>What a developer gives himself.</summary>
public static partial class CheatCommands
{
    public static void CheatGold100() => DataService.PayInMoney(100);

    public static void CheatGold() => DataService.PayInMoney(1e8);

    public static void SuperCheatGold() => DataService.PayInMoney(1e15);

    public static void SuperCheatGoldExtreme() => DataService.PayInMoney(1e19);

    public static void SuperCheatGoldMax() => DataService.PayInMoney(double.MaxValue);

    public static void AddSC(int amount) => DataService.AddSuperCash(amount);

    public static void AddKronen100() => CurrenciesService.Reward(new Price(100, CurrencyType.Crowns));

    public static void Field10_Knight5() => Enter(10, 5, 1e11);

    public static void Field15_Knight10() => Enter(15, 10, 1e17);

    /// <summary>Raises a knight without asking for his price; never beyond his next skill.</summary>
    public static void LevelKnight(KnightData data, int amount, bool force)
    {
        if (!force && !DataService.endlessMoney) return;
        KnightTraining.Buy(data, Math.Min(amount, ToolCollection.GetNextLevelBoostStep(data.levelCount) + 2 - data.levelCount), isGift: true);
    }

    /// <summary>What so many levels of a knight cost, or as many as the gold pays and one more.</summary>
    public static double CalculatePrice(KnightData data, int amount)
    {
        var sum = 0.0;
        for (var level = 0; level < amount; level++)
        {
            sum += KnightService.GetKnightPrice(data.id, level);
            if (DataService.data.bankBalance <= ToolCollection.DoubleToBigInteger(sum)) break;
        }
        return sum;
    }

    private static void Enter(int fields, int knights, double gold) => Controls.PlayerData.GoOnWith(
        TestWorld.Make(GameContent.Balance, gold, diamonds: 100, [.. Enumerable.Repeat(2, fields)], [.. Enumerable.Repeat(3, knights)]));
}
