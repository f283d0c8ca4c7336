using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class FieldContentTests
{
    private static readonly GameConfig config = GameContent.Balance.GameConfig.ToDTO();

    [Fact]
    public void Every_place_for_a_field_has_its_numbers_and_its_battle()
    {
        var world = config.WorldCollection.First();
        Assert.Equal(1, world.ID);
        Assert.Equal(18, world.ParcelSlotCollection.ParcelConfigs.Count);
        Assert.All(world.ParcelSlotCollection.ParcelConfigs, slot =>
        {
            var row = config.FormulaCollection.FormulaExtensions.Parcels[slot.ID];
            Assert.True(row is { PriceIncrease: > 1, WorkerLoadTime: > 0, WorkerWalkTime: > 0, CapacityStart: > 0 });
            Assert.Equal(Math.Round(row.PriceStart), row.PriceStart);
            Assert.Equal(slot.ID, config.BattlefieldConfigCollection.BattlefieldIncreaseValues[slot.ID].ParcelId);
        });
    }

    [Fact]
    public void Every_resource_has_a_kind_of_field_and_plain_wheat_is_free()
    {
        var kinds = config.ParcelDefinitionCollection.ParcelDefinitions;

        Assert.Equal(Enum.GetValues<ParcelDefinitionResource>(), kinds.Select(kind => kind.ParcelResource).Distinct().Order());
        Assert.Equal("wheat", Assert.Single(kinds, kind => kind.IsDefault).Slot);
        Assert.Equal(100, kinds[0].MaxCapa);
    }
}
