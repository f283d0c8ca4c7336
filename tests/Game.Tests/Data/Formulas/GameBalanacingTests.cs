using System.Text.Json.Nodes;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class GameBalanacingTests
{
    private readonly GameConfig _config = GameContent.Balance.GameConfig.ToDTO();

    private string InForce => RecordJson.Write(GameBalanacing.Of(_config));

    private bool Apply(string document) => GameBalanacing.Apply(RecordJson.Read<JsonObject>(document), _config);

    [Fact]
    public void What_the_document_lacks_stays()
    {
        var usual = GameBalanacing.Of(GameContent.Balance.GameConfig.ToDTO());
        Assert.True(Apply("""
            {
              "FormulaContext": { "ParcelPriceStart": 7 }, "FormulaExtensions": { "Parcels": [{}, { "PriceStart": 80 }], "Knights": [] },
              "PrestigeConfigCollection": { "PrestigeConfigs": [{}, { "NeededIdleCash": 9 }] }
            }
            """));

        var formulas = _config.FormulaCollection;
        Assert.Equal((7, usual.FormulaContext.AbholerPriceStart), (formulas.FormulaContext.ParcelPriceStart, formulas.FormulaContext.AbholerPriceStart));
        usual.FormulaExtensions.Parcels[1].PriceStart = 80;
        Assert.Equal(RecordJson.Write(usual.FormulaExtensions), RecordJson.Write(formulas.FormulaExtensions));
        usual.PrestigeConfigCollection.PrestigeConfigs[1].NeededIdleCash = 9;
        Assert.Equal(RecordJson.Write(usual.PrestigeConfigCollection), RecordJson.Write(_config.PrestigeConfigCollection));

        Assert.True(Apply("""
            { "FormulaContext": {}, "BattlefieldConfigCollection": { "BattlefieldStartInfo": { "OrksHP": 5 }, "BattlefieldIncreaseValues": [{}] } }
            """));
        usual.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 5;
        Assert.Equal(RecordJson.Write(usual.BattlefieldConfigCollection), RecordJson.Write(_config.BattlefieldConfigCollection));
    }

    [Theory]
    // Without formulas, or no such record.
    [InlineData("{}")]
    [InlineData("""{ "FormulaContext": null, "FormulaExtensions": { "Parcels": [{}], "Knights": [{}] } }""")]
    [InlineData("""{ "FormulaContext": 5 }""")]
    [InlineData("""{ "FormulaContext": { "ParcelPriceStart": 7, "ParcelPriceStart": 8 } }""")]
    [InlineData("""{ "FormulaContext": {}, "BattlefieldConfigCollection": { "BossFightDuration": "x" } }""")]
    // Numbers that are none, or that end a kingdom.
    [InlineData("""{ "FormulaContext": { "ParcelPriceStart": "NaN" } }""")]
    [InlineData("""{ "FormulaContext": { "ParcelPriceStart": -20 } }""")]
    [InlineData("""{ "FormulaContext": { "AbholerLoadSpeedStart": 0 } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Parcels": [{ "PriceStart": 1e999 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Parcels": [{ "PriceIncrease": 0.12 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Knights": [{}, { "DPSStart": 0 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "PrestigeConfigCollection": { "PrestigeConfigs": [{}, { "NeededIdleCash": 0 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "BattlefieldConfigCollection": { "BattlefieldIncreaseValues": [{ "OrksAmount": 0 }] } }""")]
    // Rows of other fields, knights and kingdoms.
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Parcels": [{ "ID": 5 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "FormulaExtensions": { "Knights": [{ "KnightId": 1 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "PrestigeConfigCollection": { "PrestigeConfigs": [{ "WorldId": 3 }] } }""")]
    [InlineData("""{ "FormulaContext": {}, "BattlefieldConfigCollection": { "BattlefieldIncreaseValues": [{ "ParcelId": 1 }] } }""")]
    public void A_document_that_nobody_could_play_with_changes_nothing(string document)
    {
        var usual = InForce;

        Assert.False(Apply(document));

        Assert.Equal(usual, InForce);
    }
}
