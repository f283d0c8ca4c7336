using System.Numerics;
using Brimvale.DTO;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

/// <summary>Cards are bought, rolled, put to work, seen in the kingdom and sold, by taps as a player makes them.</summary>
public class CardFlowTests
{
    private static PlayerWorldData World => DataService.data;

    [Fact]
    public void Cards_work_in_the_kingdom_and_still_do_after_a_restart() => Kingdom.Restart(game =>
    {
        World.bankBalance = World.superCash = 1_000_000;
        var slot = ParcelService.GetParcelSlot(0)!;
        var field = Brimvale.World.instance.parcelList[0];
        var wheat = field.GetYield(0);

        // Researched wood makes the next card a forest.
        BoostResearchService.UnlockCompletely(BoostResearchService.GetAllResearch().GetResourceUnlock(ParcelDefinitionResource.Wood), false);
        UI.OpenParcelSelectView(slot);
        game.Wait(0.5);
        game.Tap("BuyGold");
        game.Wait(1);
        game.Tap("Actions/Use");
        game.Wait(0.5);
        game.Tap("UsePopup/Panel/Content/Use");
        game.Wait(0.5);
        game.Tap("Close");
        game.Wait(0.5);
        field = Brimvale.World.instance.parcelList[0];
        var card = ParcelService.GetParcelAt(slot)!;
        Assert.Equal(("forrest", 1_000_000 - 5000), (field.data.slotName, (int)World.bankBalance));
        Assert.Equal(wheat * card.CapacityBoost / 100, field.GetYield(0), 3);

        UI.OpenAbholerSelectView();
        game.Wait(0.5);
        var capacity = CollectorManager.instance!.CapacityOneCollector;
        game.Tap("BuyDiamonds");
        game.Wait(1);
        game.Tap("Actions/Use");
        game.Wait(0.5);
        Assert.Equal(capacity * AbholerService.GetAbholer()!.CapacityBoost / 100, CollectorManager.instance.CapacityOneCollector, 3);
        game.Tap("Close");
        game.Wait(0.5);

        field.ActivateManager();
        UI.OpenManagerSelectView(slot);
        game.Wait(0.5);
        game.Tap("BuyGold");
        game.Wait(1);
        game.Tap("BuyDiamonds");
        game.Wait(1);
        game.Tap("Actions/Use");
        game.Wait(0.5);
        game.Tap("AtWork/Boost");
        game.Wait(0.5);
        Assert.Equal(ManagerService.GetManager(slot)!.RunSpeedBoost / 100, field.BoosterSpeedPower);

        // The other card goes back for half its price.
        var diamonds = World.superCash;
        game.Tap("Actions/Sell");
        game.Wait(0.5);
        game.Tap("Half");
        game.Wait(1);
        Assert.Equal(diamonds + 20, World.superCash);
    }, TimeSpan.FromSeconds(40), game =>
    {
        Assert.Equal("forrest", Brimvale.World.instance.parcelList[0].data.slotName);
        Assert.True(AbholerService.GetAbholer()!.IsPurchasedByPlayer);
        Assert.True(Assert.Single(ManagerService.GetAll(ParcelService.GetParcelSlot(0)!)).IsUsed);
    });

    /// <summary>The lab makes the first manager a quarter better on a field, and not at the collectors.</summary>
    [Fact]
    public void Cards_promise_what_they_give() => Kingdom.Play(game =>
    {
        World.bankBalance = 1_000_000;
        var slot = ParcelService.GetParcelSlot(0)!;
        var field = Brimvale.World.instance.parcelList[0];
        field.ActivateManager();
        GameDataService.PlayerData.BoostResearchDataCollection.Create(BoostResearchService.Get(BoostResearchType.ManagerWalkSpeedIncrease)!.ItemID, 1, false).Value = 5;
        UI.OpenManagerSelectView(null);
        game.Wait(0.5);
        Assert.Equal("Walking speed up to 225%", game.Read("Candidate/Texts/Talent/Text"));
        game.Tap("Close");
        game.Wait(0.5);
        UI.OpenManagerSelectView(slot);
        game.Wait(0.5);
        Assert.Equal("Walking speed up to 281%", game.Read("Candidate/Texts/Talent/Text"));

        game.Tap("BuyGold");
        game.Wait(1);
        Assert.EndsWith(" 1k", game.Read("Actions/Sell"), StringComparison.Ordinal);
        game.Tap("Actions/Use");
        game.Wait(0.5);
        game.Tap("AtWork/Boost");
        game.Wait(0.5);
        Assert.Contains(ToolCollection.GetPercentString(100 * field.BoosterSpeedPower), game.All<Label>().Select(label => label.Text));
    });

    [Fact]
    public void No_field_card_is_sold_that_cannot_be_better() => Kingdom.Play(game =>
    {
        var slot = ParcelService.GetParcelSlot(0)!;
        var card = ParcelService.GenerateNewParcel(default, ignorePrice: true, null)!;
        ParcelService.UseParcel(card, slot);
        foreach (var percent in new[] { 114, 115 })
        {
            card.CapacityBoost = percent;
            UI.OpenParcelSelectView(slot);
            game.Wait(0.5);
            Assert.Equal(percent < 115, game.Shows("BuyGold"));
            game.Tap("Close");
            game.Wait(0.5);
        }
    });

    [Fact]
    public void Field_cards_grow_dearer_up_to_the_last_step_whatever_they_are_paid_with()
    {
        using var game = new SavedGame();
        var catalogue = game.Config.ParcelDefinitionCollection;
        (catalogue.ParcelGoldPriceIncrease, catalogue.MaxPriceSteps, catalogue.ParcelPriceDiamonds) = (1.5f, 3, 50);
        game.Player.ParcelInfoCollection.CurrentParcelPrice = 1000;
        game.World.bankBalance = game.World.superCash = 10_000;

        List<BigInteger> paid = [];
        foreach (var currency in new[] { CurrencyType.Gold, CurrencyType.Diamonds, CurrencyType.Gold, CurrencyType.Gold, CurrencyType.Gold })
        {
            var before = game.World.bankBalance + game.World.superCash;
            ParcelService.GenerateNewParcel(new(ParcelService.GetNewParcelPrice(currency), currency), false, null);
            paid.Add(before - game.World.bankBalance - game.World.superCash);
        }

        Assert.Equal<BigInteger>([1000, 50, 2250, 3375, 3375], paid);
    }
}
