using System.Diagnostics;
using System.Globalization;
using Brimvale.Developer;
using Brimvale.DTO;

namespace Brimvale.Bench;

/// <summary>Runs the balancing simulator and writes its table beside the caller.</summary>
internal static class Simulate
{
    public static void Run(string[] words)
    {
        var watch = Stopwatch.StartNew();
        var simulation = new GameSimulationEfficiencyCalc(GameContent.Balance)
        {
            Progress = (field, way) => Console.Error.Write(string.Create(CultureInfo.InvariantCulture, $"\rfield {field + 1}, {way:P0}  ")),
        };
        var run = words switch
        {
            ["field", var field] => simulation.ExecuteTillParcel(Number(field) - 1),
            ["seconds", var seconds] => simulation.ExecuteSimulationForRunSeconds(Number(seconds)),
            ["bosses"] => simulation.RunTillLastBossIsDead(),
            ["income", var income] => simulation.RunSimpleIdleCash(Number(income)),
            _ => simulation.ExecuteTillParcel(9),
        };
        File.WriteAllText(CSVEfficiencyData.FileName, run.Write());
        Console.Error.WriteLine();
        foreach (var row in run.Output.Skip(1).Where(row => row.Action.Contains("Boss Dead", StringComparison.Ordinal) || row.Action == "Simple Idle Cash End"))
            Console.WriteLine($"{row.Second,-12} {row.Action,-30} income {row.IdleCash.ToString("g4", CultureInfo.InvariantCulture)}/s");
        var (total, wait) = (run.Output[0].Summary_TotalNeededTime, run.Output[0].Summary_LargestWaitTime);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{total} in all, at most {wait} without a purchase; simulated in {watch.Elapsed.TotalSeconds:0.0} s; {CSVEfficiencyData.FileName}"));
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}
