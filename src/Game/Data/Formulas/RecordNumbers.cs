using System.Collections;
using System.Reflection;

namespace Brimvale.DTO;

/// <summary>Records from outside may hold "NaN" or "Infinity", which would spread through every sum, and choices that don't exist.</summary>
public static class RecordNumbers
{
    public static bool AreSound(object? value) => value switch
    {
        double number => double.IsFinite(number),
        float number => float.IsFinite(number),
        null or string => true,
        Enum choice => Enum.IsDefined(choice.GetType(), choice),
        IEnumerable list => list.Cast<object?>().All(AreSound),
        _ => value.GetType() is var type && (type.Namespace != typeof(RecordNumbers).Namespace || Members(type, value).All(AreSound)),
    };

    private static IEnumerable<object?> Members(Type type, object record) =>
        type.GetProperties().Where(property => property.SetMethod != null).Select(property => property.GetValue(record))
            .Concat(type.GetFields(BindingFlags.Instance | BindingFlags.Public).Select(field => field.GetValue(record)));
}
