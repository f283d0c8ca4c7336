using System.Globalization;

namespace Brimvale.Bench;

internal static class Report
{
    public static void Line(string name, double value, string unit, string format = "0.00") =>
        Console.WriteLine($"{name,-34}{value.ToString(format, CultureInfo.InvariantCulture),8} {unit}");

    /// <summary>The value that so many of a hundred lie below.</summary>
    public static double At(this List<double> values, int percent) => values.Order().ElementAt((values.Count - 1) * percent / 100);
}
