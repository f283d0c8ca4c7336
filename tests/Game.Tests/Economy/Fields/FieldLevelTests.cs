using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class FieldLevelTests : IDisposable
{
    private readonly FieldGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void As_many_levels_as_the_gold_pays_end_at_the_milestone()
    {
        var field = _game.Field(price: 100, growth: 1.07, work: 4, walk: 6, levelCount: 20);
        _game.World.bankBalance = 1_000_000;

        var popup = Buy(field);

        Assert.Equal((26, 997_413), (field.data.levelCount, _game.World.bankBalance));
        Assert.Equal(542.74, field.data.levelPrice, 2);
        Assert.Equal(750, field.GetYield(0), 6);
        Assert.Equal(75, field.CashPerSecondTotal(), 6);
        Assert.Equal((2, 25), (field.data.slotCount, field.data.lastBoosterLevel));
        Assert.True(popup.lockConfirmButton);
        _game.Wait(2);
        Assert.Equal(1, _game.World.superCash);
        Assert.False(popup.lockConfirmButton);
    }

    [Fact]
    public void Who_comes_back_right_after_a_milestone_has_its_diamond_and_can_go_on()
    {
        var field = _game.Field(price: 100, growth: 1.07, work: 4, walk: 6, levelCount: 20);
        _game.World.bankBalance = 1_000_000;
        var popup = Buy(field);
        popup.Open();
        popup.levelUpFactorPanel!.ToggleFactor(LevelUpFactorPanel.One);
        popup.buttonConfirm!.OnPointerDown(default);
        popup.buttonConfirm.OnPointerUp(default);
        Assert.Equal(27, field.data.levelCount);
        _game.Wait(2);
        Assert.Equal(1, _game.World.superCash);
    }

    [Fact]
    public void Little_gold_buys_few_levels()
    {
        var field = _game.Field(price: 10, growth: 1.15, work: 3, walk: 4, levelCount: 2);
        _game.World.bankBalance = 100;

        Buy(field);

        Assert.Equal((8, 1), (field.data.levelCount, _game.World.bankBalance));
        Assert.Equal(98, field.data.yield, 6);
        Assert.Equal(26.60020, field.data.levelPrice, 5);

        // Nothing is sold that can't be paid.
        Buy(field);
        Assert.Equal((8, 1), (field.data.levelCount, _game.World.bankBalance));
    }

    [Fact]
    public void Researched_discount_counts_for_price_and_payment()
    {
        var field = _game.Field(price: 100, growth: 1.07, work: 4, walk: 6, levelCount: 2);
        BoostResearchService.UnlockCompletely(BoostResearchService.Get(BoostResearchType.ParcelLevelPriceDecrease), false);
        var price = field.GetLevelPrice(0);
        Assert.InRange(price, 1, 99);
        _game.World.bankBalance = (int)price;

        Buy(field, LevelUpFactorPanel.One);

        Assert.Equal((3, 0), (field.data.levelCount, _game.World.bankBalance));
    }

    [Fact]
    public void A_drummer_counts_once_and_only_while_he_drums()
    {
        var field = _game.Field(price: 1, growth: 1, work: 4, walk: 6, levelCount: 10);
        field.LevelUp(1);
        var plain = field.GetYield(0);
        field.data.CapacityBooster = 3;
        for (var i = 0; i < 3; i++) ParcelService.TriggerUpdateParcels();
        Assert.Equal(3 * plain, field.GetYield(0), 6);
        field.data.CapacityBooster = 1;
        Assert.Equal(plain, field.GetYield(0), 6);
    }

    [Theory]
    [InlineData(50, 1)]
    [InlineData(51, 2)]
    [InlineData(451, 10)]
    [InlineData(900, 10)]
    public void Levels_bring_workers(int levelCount, int workers) =>
        Assert.Equal(workers, _game.Field(price: 1, growth: 1, work: 4, walk: 6, levelCount).WorkerCount);

    private PopupParcel Buy(Parcel field, int factor = LevelUpFactorPanel.Most)
    {
        var popup = _game.Runtime.Scenes.Add(PopupParcel.Build()).Get<PopupParcel>()!;
        popup.targetParcel = field;
        popup.Open();
        popup.levelUpFactorPanel!.ToggleFactor(factor);
        popup.Comfirm();
        return popup;
    }
}
