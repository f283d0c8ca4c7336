using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class GameBalanacingTests
{
    private readonly GameConfig config = new()
    {
        FormulaCollection = new() { FormulaContext = new(), FormulaExtensions = new() { Parcels = [new()], Knights = [new()] } },
        PrestigeConfigCollection = new() { PrestigeConfigs = [new() { NeededIdleCash = 1 }, new() { NeededIdleCash = 2 }] },
        BattlefieldConfigCollection = new() { BossFightDuration = TimeSpan.FromSeconds(30) },
    };

    private bool Apply(string document) => RecordJson.Read<GameBalanacing>(document).ApplyTo(config);

    [Fact]
    public void What_the_document_lacks_stays()
    {
        var (rows, battles) = (config.FormulaCollection.FormulaExtensions, config.BattlefieldConfigCollection);

        Assert.True(Apply("""
            { "FormulaContext": { "ParcelPriceStart": 7 }, "PrestigeConfigCollection": { "PrestigeConfigs": [{ "NeededIdleCash": 9 }] } }
            """));

        Assert.Equal(7, config.FormulaCollection.FormulaContext.ParcelPriceStart);
        Assert.Equal([9, 2], config.PrestigeConfigCollection.PrestigeConfigs.Select(kingdom => kingdom.NeededIdleCash));
        Assert.Same(rows, config.FormulaCollection.FormulaExtensions);
        Assert.Same(battles, config.BattlefieldConfigCollection);

        Assert.True(Apply("""
            { "FormulaContext": {}, "BattlefieldConfigCollection": { "BattlefieldStartInfo": { "OrksHP": 5 }, "BattlefieldIncreaseValues": [{}] } }
            """));
        Assert.Equal((5, 30), (config.BattlefieldConfigCollection.GetOrksHP(0), config.BattlefieldConfigCollection.BossFightDuration!.timeSpan.TotalSeconds));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "FormulaContext": null, "FormulaExtensions": { "Parcels": [{}], "Knights": [{}] } }""")]
    [InlineData("""{ "FormulaContext": { "ParcelPriceStart": "NaN" } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Parcels": [{ "PriceStart": 1e999 }], "Knights": [{}] } }""")]
    public void A_document_without_formulas_or_with_a_broken_number_changes_nothing(string document)
    {
        var (context, rows) = (config.FormulaCollection.FormulaContext, config.FormulaCollection.FormulaExtensions);

        Assert.False(Apply(document));

        Assert.Same(context, config.FormulaCollection.FormulaContext);
        Assert.Same(rows, config.FormulaCollection.FormulaExtensions);
    }
}
