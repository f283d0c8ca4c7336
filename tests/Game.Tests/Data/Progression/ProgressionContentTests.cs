using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

/// <summary>The game asks for these by name or identifier; a wrong one would just never count or show.</summary>
public class ProgressionContentTests
{
    private static readonly BalanceFolder balance = new(Engine.ContentFolder.File("balance"));

    [Fact]
    public void Every_counter_of_the_game_has_its_task()
    {
        string[] names =
        [
            "GeneralTapCount", "GeneralEnemyKillCount", "GeneralChestCount", "GeneralQuestCompletedCount", "GeneralParcelLevel100Amount",
            "GeneralKnightLevel100Amount", "UsedGeneralBooster", "SuperCashCollect", "GeneralDPSAmount", "GameTime", "IdleGameTimeInDays",
            .. Enumerable.Range(0, 10).Select(knight => $"Knight{knight}_SkillUnlock"),
            "UnlockParcel", "CoinsCollect", "CollectThief", "UseCollector", "UseTrommmler", "UseWizard", "UseDruid", "UseAutotapper",
            "WakeUpKing", "UseBalloon", "UseJoker", "UseMegaBooster",
        ];

        var catalogue = balance.Read<AchievementsCollectionConfig>("AchievementsCollection");

        Assert.Equal(names.Order(), catalogue.AchievementsTaskCollection.Tasks.Select(task => task.Name).Order());
        var boosters = balance.Read<BoosterCollection>("BoosterCollection");
        var rewards = catalogue.AchievementsTaskCollection.Tasks.SelectMany(task => task.Progression).Select(step => step.Reward)
            .Where(reward => !double.TryParse(reward, out _));
        Assert.All(rewards.Concat(catalogue.Achievements.Select(achievement => achievement.BoosterName)),
            product => Assert.NotNull(boosters.GetByProductStore(product)));
    }

    [Fact]
    public void Tips_and_notifications_are_found()
    {
        var tips = balance.Read<HelpToolTipsCollection>("HelpToolTipsCollection");
        Assert.IsType<HelpToolTipFieldOutputConfig>(tips.Get("c95736f4-66ec-43ba-816d-09117bf854cd"));
        Assert.IsType<HelpToolTipFieldLevelUpConfig>(tips.Get("baf5e5d1-59f5-4fd2-9a52-1938d3283ed4"));
        Assert.IsType<HelpToolTipBuyKnightsConfig>(tips.Get("e6833575-0749-46c4-adda-b6e99a74989a"));
        Assert.IsType<HelpToolTipBuySpecialFighterConfig>(tips.Get("852029e9-1d01-4844-a0b5-4a308ed4013b"));

        var notifications = balance.Read<LocalPushNotificationCollection>("LocalPushNotificationCollection");
        string[] kinds = ["ConstructionPushNotification", "OrksDefeated", "welcomeback", "KnightSkill"];
        Assert.Equal(4, kinds.Select(kind => notifications.Get(kind)!.ID).Distinct().Count());
    }
}
