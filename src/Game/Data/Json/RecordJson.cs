using System.Collections;
using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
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

    /// <summary>The same for whoever has to know that each member is meant for him.</summary>
    public static readonly JsonSerializerOptions Known = new(Options) { UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow };

    // Whole saves are read with the same, so that the serializer has to learn the records only once.
    public static string Write<T>(T record) => JsonSerializer.Serialize(record, Known);

    /// <exception cref="JsonException">The text is no such record.</exception>
    public static T Read<T>(string json, JsonSerializerOptions? options = null) where T : class =>
        JsonSerializer.Deserialize<T>(json, options ?? Options) ?? throw new JsonException($"No {typeof(T).Name} here, but null.");

    /// <summary>Writes and reads a blank record of each kind that the type can hold. Whoever does so first waits for the serializer.</summary>
    public static void Rehearse(Type type) => Rehearse(type, []);

    private static void Rehearse(Type type, HashSet<Type> known)
    {
        if (!known.Add(type)) return;
        var info = Known.GetTypeInfo(type);
        if (info.ElementType != null) Rehearse(info.ElementType, known);
        foreach (var member in info.Properties) Rehearse(member.PropertyType, known);
        if (info is { Kind: JsonTypeInfoKind.Object, CreateObject: { } create }) JsonSerializer.Deserialize(JsonSerializer.Serialize(create(), info), info);
    }

    /// <summary>What reading a text throws that is no such record. An <see cref="ArgumentException"/> means that a member stands there twice.</summary>
    public static bool IsDamage(Exception failure) =>
        failure is JsonException or FormatException or OverflowException or NotSupportedException or InvalidOperationException or ArgumentException;

    /// <summary>A record that a document names in part. Each member and each row of a list that is missing there is as in the other record.</summary>
    /// <exception cref="JsonException">The document is no part of such a record.</exception>
    public static T Complete<T>(JsonObject part, T whole) => Merge(JsonSerializer.SerializeToNode(whole, Options), part).Deserialize<T>(Options)!;

    private static JsonNode? Merge(JsonNode? whole, JsonNode? part)
    {
        switch (whole, part)
        {
            case (JsonObject record, JsonObject members):
                foreach (var (name, value) in members)
                    if (Merge(record[name], value) is var merged && merged != record[name]) record[name] = merged;
                return record;
            case (JsonArray rows, JsonArray others):
                for (var i = 0; i < others.Count; i++)
                {
                    if (i == rows.Count) rows.Add(null);
                    if (Merge(rows[i], others[i]) is var merged && merged != rows[i]) rows[i] = merged;
                }
                return rows;
            default: return part?.DeepClone() ?? whole;
        }
    }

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
