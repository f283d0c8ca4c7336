namespace Brimvale;

public sealed partial class DataService
{
    /// <summary>Credits gold.</summary>
    public static void PayInMoney(double value, bool ignoreQuestService = false)
    {
        UI.ShowBankbalanceHolder();
        var amount = ToolCollection.DoubleToBigInteger(value);
        data.bankBalance += amount;
        if (!ignoreQuestService) QuestService.UpdateCash(amount, Quest.QuestType.coins);
    }

    /// <summary>Pays in gold.</summary>
    /// <returns>False when there isn't enough; nothing is paid then.</returns>
    public static bool Buy(double value)
    {
        var price = ToolCollection.DoubleToBigInteger(value);
        var isPaid = price <= data.bankBalance;
        if (isPaid) data.bankBalance -= price;
        return isPaid;
    }

    /// <summary>Pays in diamonds.</summary>
    /// <returns>False when there aren't enough; nothing is paid then.</returns>
    public static bool BuyWithSuperCash(double value)
    {
        var price = (long)value;
        var isPaid = price <= data.superCash;
        if (isPaid) data.superCash -= price;
        return isPaid;
    }

    /// <summary>Credits diamonds.</summary>
    public static void AddSuperCash(int val, bool ignoreQuestService = false)
    {
        data.superCash += val;
        if (ignoreQuestService) return;
        QuestService.UpdateCash(val, Quest.QuestType.supercash);
        AchievementService.AddTaskProgress("SuperCashCollect", val);
        InGameNotificationService.Call_OnSuperCashEarned();
    }
}
