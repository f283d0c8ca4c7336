using System.Globalization;

namespace Brimvale;

/// <summary>What an event tells beside its name.</summary>
public readonly record struct EventParameter(string Key, string Value)
{
    public static implicit operator EventParameter((string Key, object Value) pair) =>
        new(pair.Key, Convert.ToString(pair.Value, CultureInfo.InvariantCulture) ?? "");
}
