using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Brimvale;

/// <summary>The form of every record in saves and remote documents.</summary>
public static class RecordJson
{
    public static readonly JsonSerializerOptions Options = new()
    {
        WriteIndented = true,
        NewLine = "\n",
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IncludeFields = true,
        PropertyNameCaseInsensitive = true,
        Converters = { new BigIntegerConverter(), new DoubleConverter(), new SingleConverter() },
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutPictures, PutFieldsFirst, CompleteLists } },
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Options);

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json) where T : class =>
        JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException($"No {typeof(T).Name} here, but null.");

    /// <summary>They belong to the content of the game that reads the record.</summary>
    private static void LeaveOutPictures(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].PropertyType == typeof(Picture)) type.Properties.RemoveAt(i);
    }

    private static void PutFieldsFirst(JsonTypeInfo type)
    {
        foreach (var member in type.Properties) member.Order = member.AttributeProvider is FieldInfo ? -1 : 0;
    }

    /// <summary>A save may be edited by hand or come from a version that knew less: no list is missing, nor a record in one.</summary>
    private static void CompleteLists(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable && !type.Type.IsArray)
        {
            type.OnDeserialized = items =>
            {
                if (items is not IList list) return;
                for (var i = list.Count - 1; i >= 0; i--)
                    if (list[i] == null) list.RemoveAt(i);
            };
            return;
        }
        var lists = type.Properties.Where(member => member is { IsSetNullable: false, Get: not null, Set: not null } && IsList(member.PropertyType)).ToArray();
        if (lists.Length == 0) return;
        type.OnDeserialized = record =>
        {
            foreach (var member in lists)
                if (member.Get!(record) == null) member.Set!(record, Activator.CreateInstance(member.PropertyType));
        };

        static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);
    }
}
