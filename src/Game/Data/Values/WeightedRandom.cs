namespace Brimvale;

/// <summary>Draws one of several values, each as often as its weight says; a weight of 0 never comes up.</summary>
public sealed class WeightedRandom<T>
{
    private readonly T[] _values;
    private readonly double[] _sums;

    public WeightedRandom(IEnumerable<(T Value, double Weight)> entries)
    {
        var used = entries.Where(entry => entry.Weight != 0).ToArray();
        if (used.Length == 0) throw new ArgumentException("No value has a weight.", nameof(entries));
        _values = [.. used.Select(entry => entry.Value)];
        _sums = new double[used.Length];
        var sum = 0.0;
        for (var i = 0; i < used.Length; i++) _sums[i] = sum += used[i].Weight;
    }

    public T Next(Random random)
    {
        var draw = random.NextDouble() * _sums[^1];
        var index = Array.FindIndex(_sums, sum => sum >= draw);
        return _values[index < 0 ? _values.Length - 1 : index];
    }
}
