/*
 * Turns the words of the command line into one run of the simulator and reports on it. Run picks
 * the run by the pattern of the words and stops with the help text if none fits. Progress and help
 * go to standard error, so standard output has the results alone. The whole table goes into a
 * file, and just the dead bosses, the end of an income run and the summary are printed.
 */
using System.Diagnostics;
using System.Globalization;
using Brimvale.Developer;
using Brimvale.DTO;

namespace Brimvale.Bench;

/// <summary>Runs the balancing simulator and writes its table beside the caller, and the saves that its settings ask for.</summary>
internal static class Simulate
{
    private static readonly string help = $"""
        simulate field NUMBER    until a field is bought, from 1 to {GameSimulationEfficiencyCalc.Fields}; without any words the tenth
        simulate seconds NUMBER
        simulate bosses          as many as content/balance/GameSimulation.json says
        simulate income NUMBER   until the kingdom earns so much a second
        """;

    public static void Run(string[] words)
    {
        // Fields count from 1 for the caller and from 0 in the simulator: "field 10" passes 9, the
        // same as no words at all. A fraction is cut off, so 2.5 means field 2. A missing or
        // surplus word gives null.
        Func<GameSimulationEfficiencyCalc, GameSimulationEfficiencyCalc>? play = words switch
        {
            [] => run => run.ExecuteTillParcel(9),
            ["field", var text] when Number(text) is >= 1 and <= GameSimulationEfficiencyCalc.Fields and var field => run => run.ExecuteTillParcel((int)field - 1),
            ["seconds", var text] when Number(text) is { } seconds => run => run.ExecuteSimulationForRunSeconds(seconds),
            ["bosses"] => run => run.RunTillLastBossIsDead(),
            ["income", var text] when Number(text) is { } income => run => run.RunSimpleIdleCash(income),
            _ => null,
        };
        if (play == null)
        {
            Console.Error.WriteLine(help);
            Environment.ExitCode = 2;
            return;
        }
        var watch = Stopwatch.StartNew();
        var simulation = new GameSimulationEfficiencyCalc(GameContent.Balance)
        {
            Progress = (field, way) => Console.Error.Write(string.Create(CultureInfo.InvariantCulture, $"\rfield {field + 1}, {way:P0}  ")),
            SaveCreated = (name, text) => SaveCopies.Write(Environment.CurrentDirectory, name, text),
        };
        var run = play(simulation);
        File.WriteAllText(CSVEfficiencyData.FileName, run.Write());
        Console.Error.WriteLine();
        // The first row carries the summary that is read below, so it is left out here.
        foreach (var row in run.Output.Skip(1).Where(row => row.Action.Contains("Boss Dead", StringComparison.Ordinal) || row.Action == "Simple Idle Cash End"))
            Console.WriteLine($"{row.Second,-12} {row.Action,-30} income {row.IdleCash.ToString("g4", CultureInfo.InvariantCulture)}/s");
        var (total, wait) = (run.Output[0].Summary_TotalNeededTime, run.Output[0].Summary_LargestWaitTime);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{total} in all, at most {wait} without a purchase; simulated in {watch.Elapsed.TotalSeconds:0.0} s; {CSVEfficiencyData.FileName}"));
    }

    /// <summary>
    /// Null for what isn't a number or is negative, and no pattern above accepts null. Reads a
    /// point as the decimal sign whatever the system's language, and also 1e6.
    /// </summary>
    private static double? Number(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out var number) && number >= 0 ? number : null;
}
