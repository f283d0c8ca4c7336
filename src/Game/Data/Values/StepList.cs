using System.Globalization;

namespace Brimvale;

/// <summary>Values written as "100,120,150", from low to high, one of which a new card rolls.</summary>
public sealed class StepList
{
    private readonly WeightedRandom<float> _rolls;

    /// <param name="steps">The values as a designer wrote them.</param>
    /// <param name="rarity">How often a value comes up, by its place in the list from 0 to 1; all alike when missing.</param>
    public StepList(string steps, Curve? rarity = null)
    {
        var parts = steps.Split(',');
        Values = Array.ConvertAll(parts, part => float.Parse(part, CultureInfo.InvariantCulture));
        _rolls = new(Values.Select((value, i) => (value, (double)(rarity?.Evaluate((float)i / parts.Length) ?? 1))));
    }

    public float[] Values { get; }

    public float Highest => Values[^1];

    public float Roll() => _rolls.Next(Chance.Random);
}
