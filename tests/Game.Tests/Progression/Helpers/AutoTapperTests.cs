using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class AutoTapperTests
{
    private const double Run = 60;

    private static BattleData Battle => DataService.data.Battlefield;

    /// <summary>A wave that nobody beats soon, and a helping hand that taps four times a second for a minute and rests for half an hour.</summary>
    private static AutoTapper Begin(GameHost game)
    {
        GameDataService.GameConfig.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 1e9;
        var config = GameDataService.GameConfig.Autotapper;
        (config.TapsPerSecs, config.RunTime, config.Cooldown) = (0.25f, TimeSpan.FromSeconds(Run), TimeSpan.FromMinutes(30));
        Controls.Battlefield.LevelKnight(1, 1);
        KnightService.UnlockKnight(0);
        ShopPlayerDataService.OnItemPurchased(config.ShopName, true, freePurchase: true);
        game.Key("End");
        game.Wait(2);
        return AutoTapper.Current!;
    }

    [Fact]
    public void It_strikes_for_the_player_then_rests_until_it_is_paid() => Kingdom.Play(game =>
    {
        var hand = Begin(game);
        var taps = Taps();
        game.Tap("AutoTapper/Place/Booster");
        game.Wait(1);
        var (weapon, before) = (Weapon.instance!, RestHP);
        game.Wait(10);
        var knights = 10 * KnightService.GetDPS() * KnightService.Strength;
        Assert.Equal(40 * KnightService.GetTapDamage() + knights, before - RestHP, KnightService.GetTapDamage() + knights / 20);
        Assert.Equal((0, taps + 1), (weapon.tapsPerSecond, Taps()));

        game.Wait(Run);
        Assert.False(hand.IsTapping);
        game.Wait(60);
        Assert.Equal($"28:{AutoTapperDataService.GetRestCoolTime() % 60:00}", ((BoostFace)hand.Object.Find("Place/Booster")!).Time);
        game.Tap("AutoTapper/Place/Booster");
        game.Wait(0.5);
        Assert.IsType<PopupAutoTapper>(UI.currentPopup);
        DataService.data.superCash = 20;
        game.Tap("PopupAutoTapper/Panel/Content/Pay");
        game.Wait(0.5);
        Assert.True(hand.IsTapping);
        Assert.Equal(Run, AutoTapperDataService.GetRestRunTime(), 1.0);

        static double Taps() => GameDataService.GameData.AchievementPlayerData.Get("GeneralTapCount")?.CollectedValue ?? 0;
    });

    [Fact]
    public void Its_time_stands_still_while_a_boss_waits_or_fights() => Kingdom.Play(game =>
    {
        var hand = Begin(game);
        game.Tap("AutoTapper/Place/Booster");
        game.Wait(20);
        Battle.DefeatedOrks = 1000;
        game.Wait(30);
        Assert.False(hand.IsTapping);
        Assert.Equal(40, AutoTapperDataService.GetRestRunTime(), 0.5);

        Battle.DefeatedOrks = 0;
        game.Wait(39);
        Assert.True(hand.IsTapping);
        game.Wait(2);
        Assert.False(hand.IsTapping);
        Assert.InRange(AutoTapperDataService.GetRestCoolTime(), 1790, 1800);
    });

    private static double RestHP => Controls.Battlefield.GetBattlefieldState()!.Value.RestTotalHP;
}
