using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class GameBalanacingTests
{
    private readonly GameConfig _config = new()
    {
        FormulaCollection = new() { FormulaContext = new(), FormulaExtensions = new() { Parcels = [new()], Knights = [new()] } },
        PrestigeConfigCollection = new() { PrestigeConfigs = [new() { NeededIdleCash = 1 }, new() { NeededIdleCash = 2 }] },
        BattlefieldConfigCollection = new() { BossFightDuration = TimeSpan.FromSeconds(30) },
    };

    private bool Apply(string document) => RecordJson.Read<GameBalanacing>(document).ApplyTo(_config);

    [Fact]
    public void What_the_document_lacks_stays()
    {
        var (rows, battles) = (_config.FormulaCollection.FormulaExtensions, _config.BattlefieldConfigCollection);

        Assert.True(Apply("""
            { "FormulaContext": { "ParcelPriceStart": 7 }, "PrestigeConfigCollection": { "PrestigeConfigs": [{ "NeededIdleCash": 9 }] } }
            """));

        Assert.Equal(7, _config.FormulaCollection.FormulaContext.ParcelPriceStart);
        Assert.Equal([9, 2], _config.PrestigeConfigCollection.PrestigeConfigs.Select(kingdom => kingdom.NeededIdleCash));
        Assert.Same(rows, _config.FormulaCollection.FormulaExtensions);
        Assert.Same(battles, _config.BattlefieldConfigCollection);

        Assert.True(Apply("""
            { "FormulaContext": {}, "BattlefieldConfigCollection": { "BattlefieldStartInfo": { "OrksHP": 5 }, "BattlefieldIncreaseValues": [{}] } }
            """));
        Assert.Equal((5, 30), (_config.BattlefieldConfigCollection.GetOrksHP(0), _config.BattlefieldConfigCollection.BossFightDuration!.timeSpan.TotalSeconds));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "FormulaContext": null, "FormulaExtensions": { "Parcels": [{}], "Knights": [{}] } }""")]
    [InlineData("""{ "FormulaContext": { "ParcelPriceStart": "NaN" } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Parcels": [{ "PriceStart": 1e999 }], "Knights": [{}] } }""")]
    public void A_document_without_formulas_or_with_a_broken_number_changes_nothing(string document)
    {
        var (context, rows) = (_config.FormulaCollection.FormulaContext, _config.FormulaCollection.FormulaExtensions);

        Assert.False(Apply(document));

        Assert.Same(context, _config.FormulaCollection.FormulaContext);
        Assert.Same(rows, _config.FormulaCollection.FormulaExtensions);
    }
}
