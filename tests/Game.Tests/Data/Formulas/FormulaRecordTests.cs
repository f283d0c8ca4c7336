using System.Text.Json;
using System.Text.Json.Nodes;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class FormulaRecordTests
{
    [Fact]
    public void Start_values_run_on_from_row_to_row()
    {
        var formulas = new FormulaCollection
        {
            FormulaContext = new() { ParcelPriceStart = 10, ParcelCapacityStart = 12, KnightPriceStart = 2, KnightDPSStart = 3, KnightDPSIncrease = 5 },
            FormulaExtensions = new()
            {
                Parcels =
                [
                    new() { ID = 9, PriceStartMultiplier = 1, CapacityStartMultiplier = 1, WorkerLoadTime = 2, WorkerWalkTime = 4 },
                    new() { PriceStartMultiplier = 2, CapacityStartMultiplier = 1 },
                    new() { PriceStartMultiplier = 3, CapacityStartMultiplier = 2, WorkerLoadTime = 1 },
                ],
                Knights = [new() { PriceStartMultiplier = 2, DPSStartMultiplier = 3, DPSIncreaseMultiplier = 4 }],
            },
        };

        ((IAuthored)formulas).Complete();

        var rows = formulas.FormulaExtensions;
        Assert.Equal([(0, 10, 2), (1, 20, double.PositiveInfinity), (2, 60, 24)], rows.Parcels.Select(row => (row.ID, row.PriceStart, row.Productivity)));
        Assert.Equal(2, rows.GetParcel(17).ID);
        var knight = rows.GetKnight(0)!;
        Assert.Equal((4, 9, 20), (knight.PriceStart, knight.DPSStart, knight.DPSIncrease));
        Assert.Null(rows.GetKnight(1));
    }

    [Fact]
    public void All_variables_survive_the_file()
    {
        object context = new FormulaContext();
        var variables = typeof(FormulaContext).GetProperties();
        for (var i = 0; i < variables.Length; i++) variables[i].SetValue(context, Convert.ChangeType(i + 1, variables[i].PropertyType, null));

        var json = JsonNode.Parse(RecordJson.Write(context))!.AsObject();

        Assert.Equal(45, json.Count);
        Assert.Equal(variables.Select(variable => variable.Name), json.Select(member => member.Key));
        var read = json.Deserialize<FormulaContext>(RecordJson.Options);
        Assert.All(variables, variable => Assert.Equal(variable.GetValue(context), variable.GetValue(read)));
    }
}
