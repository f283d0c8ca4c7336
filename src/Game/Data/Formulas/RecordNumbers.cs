using System.Collections;
using System.Reflection;

namespace Brimvale.DTO;

/// <summary>Remote documents may hold "NaN" or "Infinity", which would spread through every sum.</summary>
public static class RecordNumbers
{
    public static bool AreFinite(object? value) => value switch
    {
        double number => double.IsFinite(number),
        float number => float.IsFinite(number),
        null or string or Enum => true,
        IEnumerable list => list.Cast<object?>().All(AreFinite),
        _ => value.GetType() is var type && (type.Namespace != typeof(RecordNumbers).Namespace || Members(type, value).All(AreFinite)),
    };

    private static IEnumerable<object?> Members(Type type, object record) =>
        type.GetProperties().Where(property => property.SetMethod is not null).Select(property => property.GetValue(record))
            .Concat(type.GetFields(BindingFlags.Instance | BindingFlags.Public).Select(field => field.GetValue(record)));
}
