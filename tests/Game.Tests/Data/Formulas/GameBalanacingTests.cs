using System.Text.Json.Nodes;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class GameBalanacingTests
{
    private readonly GameConfig _config = new()
    {
        FormulaCollection = new() { FormulaContext = new() { AbholerPriceStart = 3 }, FormulaExtensions = new() { Parcels = [new()], Knights = [new() { DPSStart = 4 }] } },
        PrestigeConfigCollection = new() { PrestigeConfigs = [new() { NeededIdleCash = 1 }, new() { NeededIdleCash = 2 }] },
        BattlefieldConfigCollection = new() { BossFightDuration = TimeSpan.FromSeconds(30), BattlefieldIncreaseValues = [new() { OrksAmount = 6 }] },
    };

    private bool Apply(string document) => GameBalanacing.Apply(RecordJson.Read<JsonObject>(document), _config);

    [Fact]
    public void What_the_document_lacks_stays()
    {
        Assert.True(Apply("""
            {
              "FormulaContext": { "ParcelPriceStart": 7 }, "FormulaExtensions": { "Parcels": [{ "PriceStart": 8 }, { "PriceStart": 80 }], "Knights": [] },
              "PrestigeConfigCollection": { "PrestigeConfigs": [{ "NeededIdleCash": 9 }] }
            }
            """));

        var formulas = _config.FormulaCollection;
        Assert.Equal((7, 3), (formulas.FormulaContext.ParcelPriceStart, formulas.FormulaContext.AbholerPriceStart));
        Assert.Equal([8, 80], formulas.FormulaExtensions.Parcels.Select(row => row.PriceStart));
        Assert.Equal(4, Assert.Single(formulas.FormulaExtensions.Knights).DPSStart);
        Assert.Equal([9, 2], _config.PrestigeConfigCollection.PrestigeConfigs.Select(kingdom => kingdom.NeededIdleCash));

        Assert.True(Apply("""
            { "FormulaContext": {}, "BattlefieldConfigCollection": { "BattlefieldStartInfo": { "OrksHP": 5 }, "BattlefieldIncreaseValues": [{}] } }
            """));
        var battles = _config.BattlefieldConfigCollection;
        Assert.Equal((5, 30, 6), (battles.GetOrksHP(0), battles.BossFightDuration!.timeSpan.TotalSeconds, battles.GetBattleField(0)!.OrksAmount));
    }

    [Theory]
    [InlineData("{}")]
    [InlineData("""{ "FormulaContext": null, "FormulaExtensions": { "Parcels": [{}], "Knights": [{}] } }""")]
    [InlineData("""{ "FormulaContext": 5 }""")]
    [InlineData("""{ "FormulaContext": { "ParcelPriceStart": "NaN" } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Parcels": [{ "PriceStart": 1e999 }], "Knights": [{}] } }""")]
    public void A_document_without_formulas_or_with_a_broken_number_changes_nothing(string document)
    {
        var (context, rows) = (_config.FormulaCollection.FormulaContext, _config.FormulaCollection.FormulaExtensions);

        Assert.False(Apply(document));

        Assert.Equal(context, _config.FormulaCollection.FormulaContext);
        Assert.Same(rows, _config.FormulaCollection.FormulaExtensions);
    }
}
