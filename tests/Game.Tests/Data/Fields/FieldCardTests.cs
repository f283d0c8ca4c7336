using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class FieldCardTests
{
    [Fact]
    public void Kinds_are_on_offer_by_the_number_of_cards_bought()
    {
        var wheat = new ParcelDefinitionConfig { IsDefault = true, OfferRange = new(0, 9) };
        var (wood, wool) = (new ParcelDefinitionConfig { OfferRange = new(0, 3) }, new ParcelDefinitionConfig { OfferRange = new(2, 5) });
        var catalogue = new ParcelDefinitionCollection { ParcelDefinitions = [wheat, wood, wool] };

        Assert.Equal([wood, wool], catalogue.GetUnlocked(2));
        Assert.Equal([wool], catalogue.GetUnlocked(4));
        Assert.Empty(catalogue.GetUnlocked(7));
    }

    [Fact]
    public void A_card_rolls_only_capacities_that_the_curve_allows()
    {
        Chance.Random = new(1);
        var kind = new ParcelDefinitionConfig { CapacitySteps = "80,100,120", CapacityBoostMultiplicator = 5, StepsRarity = new(new(0, 0), new(0.1f, 1)) };

        Assert.Equal([105, 125], Enumerable.Range(0, 50).Select(_ => kind.GetCapacity()).Distinct().Order());
        Assert.Equal(125, kind.MaxCapa);
    }

    [Fact]
    public void A_slot_chooses_among_its_own_card_and_those_placed_nowhere()
    {
        var cards = new ParcelInfoCollection { ParcelInfos = [] };
        var free = Add(-1, bought: true);
        var placed = Add(3, bought: true);
        Add(5, bought: true);
        var given = Add(3, bought: false);

        Assert.Equal([free, placed], cards.GetAllPlayerPurchased(3));
        Assert.Same(given, cards.GetDefaultParcel(3, "wheat"));
        Assert.True(cards.Remove(free.ID));
        Assert.False(cards.Remove(free.ID));

        ParcelInfo Add(int slot, bool bought)
        {
            var card = cards.CreateParcel();
            (card.ParcelSlotId, card.IsUsed, card.IsPurchasedByPlayer, card.ParcelDefinitionID) = (slot, slot >= 0, bought, "wheat");
            return card;
        }
    }

    [Theory]
    [InlineData(1, 1, 900, 100, 0)]
    [InlineData(1, 2, 900, 900, 4)]
    [InlineData(1, 3, 900, 900, 4)]
    [InlineData(1, 2, 0, 100, 4)]
    public void The_price_starts_again_with_a_newer_catalogue_or_when_it_was_lost(int major, int minor, double price, double expected, int stack)
    {
        var cards = new ParcelInfoCollection { Version = new(major, minor, 0), CurrentParcelPrice = price, PriceStack = 4 };

        cards.Patch(new ParcelDefinitionCollection { Version = new(1, 2, 0), ParcelGoldPriceStart = 100 });

        Assert.Equal((expected, stack, new(1, 2, 0)), (cards.CurrentParcelPrice, cards.PriceStack, cards.Version));
    }

    [Fact]
    public void A_field_made_after_another_has_its_own_dates()
    {
        var template = new ParcelData { levelCount = 2, MaxLevelOnSlot = 7, StartBoosterTime = new DateTime(2030, 1, 1) };
        var field = template.Clone();
        field.StartBoosterTime!.dateTime = default;

        Assert.Equal((2, 0), (field.levelCount, field.MaxLevelOnSlot));
        Assert.False(template.StartBoosterTime.IsEmpty);
    }
}
