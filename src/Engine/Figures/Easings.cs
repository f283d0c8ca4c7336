using System.Reflection;

namespace Brimvale.Engine;

/// <summary>The curves of <see cref="Ease"/> by the names that content files use, such as "inOutSine".</summary>
internal static class Easings
{
    private static readonly Dictionary<string, Func<float, float>> all = typeof(Ease)
        .GetMethods(BindingFlags.Public | BindingFlags.Static)
        .ToDictionary(method => method.Name, method => method.CreateDelegate<Func<float, float>>(), StringComparer.OrdinalIgnoreCase);

    public static Func<float, float> Find(string name) =>
        all.TryGetValue(name, out var ease) ? ease : throw new FormatException($"There is no easing '{name}'.");
}
