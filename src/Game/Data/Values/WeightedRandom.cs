namespace Brimvale;

/// <summary>Draws one of several values, each as often as its weight says; a weight of 0 never comes up.</summary>
public sealed class WeightedRandom<T>
{
    private readonly T[] values;
    private readonly double[] sums;

    public WeightedRandom(IEnumerable<(T Value, double Weight)> entries)
    {
        var used = entries.Where(entry => entry.Weight != 0).ToArray();
        if (used.Length == 0)
            throw new ArgumentException("No value has a weight.", nameof(entries));
        values = [.. used.Select(entry => entry.Value)];
        sums = new double[used.Length];
        var sum = 0.0;
        for (var i = 0; i < used.Length; i++)
            sums[i] = sum += used[i].Weight;
    }

    public T Next(Random random)
    {
        var draw = random.NextDouble() * sums[^1];
        var index = Array.FindIndex(sums, sum => sum >= draw);
        return values[index < 0 ? values.Length - 1 : index];
    }
}
