using Brimvale.Controls;
using Brimvale.Controls.Views;
using Brimvale.DTO;
using Brimvale.Engine;
using Brimvale.Entities;
using Halcyforge;
using Xunit;

namespace Brimvale.Tests;

public class SpecialFighterTests
{
    [Fact]
    public void A_spell_adds_its_part_of_what_all_others_do()
    {
        using var game = new BattleGame();
        game.Hire(1, 100);
        game.Hire(0, 10);
        game.Start();
        var wizard = game.Save.Config.MagusConfigCollection.Get(BoostResearchType.WizardUnlock)!;
        wizard.Attack = 0.05f;
        Research(game.Save, BoostResearchType.WizardDPSIncrease, 2);
        game.Play(0.1);
        Battlefield.HitWithWeapon(2);
        Battlefield.OnWizardAttack(wizard.FinalAttack);
        Assert.Equal((54, 174), (Math.Round(game.State.WizardDPS, 4), Math.Round(game.State.FinalDPS, 4)));
        Battlefield.StopWizardAttack();
        Assert.Equal(120, game.State.FinalDPS);
    }

    [Fact]
    public void Research_counts_for_strikes_and_rests_that_have_begun()
    {
        using var save = new SavedGame();
        var wizard = save.Config.MagusConfigCollection.Get(BoostResearchType.WizardUnlock)!;
        var boost = new MagusBoost(wizard, GameDataService.CreateMagus(MagusData.Type.left, wizard.Id));
        Assert.True(boost.Start());
        save.Wait(15);
        boost.Pause();
        save.Wait(1000);
        Research(save, wizard.AttackTimeResearchType, 5);
        boost.Refit();
        Assert.Equal(15, boost.TimeLeft.TotalSeconds);
        Assert.False(boost.Start());
        save.Wait(15);
        boost.Finish();
        save.Wait(100);
        Research(save, wizard.CooldownTimeResearchType, 10);
        Research(save, BoostResearchType.SpecialFightersDPSCoolDownDecrease, 10);
        boost.Refit();
        // 600 s, half of them for his own research and four fifths of that for the general one.
        Assert.Equal(240 - 100, boost.TimeLeft.TotalSeconds);
    }

    [Theory]
    [InlineData(0, 22)]
    [InlineData(0.05f, 21)]
    [InlineData(0.1f, 20)]
    [InlineData(0.5f, 11)]
    [InlineData(0.95f, 2)]
    [InlineData(0.96f, 1)]
    [InlineData(1, 1)]
    public void The_price_falls_while_he_rests(float rested, int diamonds) => Assert.Equal(diamonds, PopupMagusBooster.PriceAt(rested, 20));

    [Fact]
    public void The_pool_makes_a_fighter_who_swings_while_somebody_stands_before_him()
    {
        using var game = new BattleGame();
        game.Hire(1, 1);
        game.Start();
        var pool = IoCContainer.Current.Resolve<IControlsPoolableService>();
        _ = pool.CreateWizard(game.Save.Config.MagusConfigCollection.Get(BoostResearchType.DragonUnlock)!);
        var body = BattlefieldView.Current!.DruidPosition.GetInChildren<Figure>()!;
        Assert.Equal("idle", body.Playing.Name);
        game.Play(5);
        Assert.Equal("attack", body.Playing.Name);
        _ = pool.CreateWizard();
        Assert.Contains("Wizard could not be build", Assert.Single(game.Save.Errors), StringComparison.Ordinal);
    }

    private static void Research(SavedGame save, BoostResearchType type, int clicks)
    {
        var item = BoostResearchService.Get(type)!;
        save.Player.BoostResearchDataCollection.Create(item.ItemID, item.Tiers[0].TierIndex, item.Tiers[0].IsEpic).Value = clicks;
    }
}
