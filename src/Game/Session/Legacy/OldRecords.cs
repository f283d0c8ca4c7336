using System.Formats.Nrbf;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brimvale;

/// <summary>
/// Records of old versions, which stand in files as objects of the platform. They are read as plain values and lists under the names
/// of their members; no class that a file names is ever made.
/// </summary>
public sealed class OldRecords
{
    private const int DeepestRecord = 40;
    private const int MostValues = 1_000_000;

    private int _values;

    /// <summary>One record of the given class, or of the present form if its file has been written since.</summary>
    /// <exception cref="InvalidDataException">There is no such record.</exception>
    public static JsonObject Read(byte[] bytes, string className)
    {
        try
        {
            if (!NrbfDecoder.StartsWithPayloadHeader(bytes)) return (JsonObject)JsonNode.Parse(bytes)!;
            var record = NrbfDecoder.DecodeClassRecord(new MemoryStream(bytes));
            return record.TypeName.FullName == className
                ? (JsonObject)new OldRecords().Convert(record, 0)!
                : throw new InvalidDataException($"This is a {record.TypeName.FullName}, no {className}.");
        }
        catch (Exception damage) when (damage is not InvalidDataException)
        {
            throw new InvalidDataException($"This is no {className}: {damage.Message}", damage);
        }
    }

    private JsonNode? Convert(object? value, int depth)
    {
        if (depth > DeepestRecord || ++_values > MostValues) throw new NotSupportedException("The records never end.");
        return value switch
        {
            null => null,
            PrimitiveTypeRecord simple => Convert(simple.Value, depth + 1),
            ArrayRecord list => List(Items(list), int.MaxValue, depth),
            ClassRecord record => Convert(record, depth),
            _ => JsonSerializer.SerializeToNode(value, value.GetType(), RecordJson.Options),
        };
    }

    private JsonNode? Convert(ClassRecord record, int depth)
    {
        if (record.HasMember("value__")) return Convert(record.GetRawValue("value__"), depth + 1);
        if (record.TypeName.FullName.StartsWith("System.Collections.Generic.List`1", StringComparison.Ordinal))
            return List(Items(record.GetArrayRecord("_items")!), record.GetInt32("_size"), depth);
        if (FindWords(record) is { } words) return JsonSerializer.SerializeToNode(Number(words), RecordJson.Options);
        var members = new JsonObject();
        foreach (var name in record.MemberNames) members[PlainName(name)] = Convert(record.GetRawValue(name), depth + 1);
        return members;
    }

    private JsonArray List(Array items, int size, int depth)
    {
        var list = new JsonArray();
        foreach (var item in items)
            if (list.Count < size) list.Add(Convert(item, depth + 1));
        return list;
    }

    private static Array Items(ArrayRecord list) => list.Rank != 1 || list.Lengths[0] > MostValues
        ? throw new NotSupportedException("A list is too long.")
        : list switch
        {
            SZArrayRecord<SerializationRecord> records => records.GetArray(),
            SZArrayRecord<string> texts => texts.GetArray(),
            SZArrayRecord<uint> words => words.GetArray(),
            SZArrayRecord<int> numbers => numbers.GetArray(),
            SZArrayRecord<double> numbers => numbers.GetArray(),
            SZArrayRecord<float> numbers => numbers.GetArray(),
            SZArrayRecord<bool> flags => flags.GetArray(),
            _ => throw new NotSupportedException($"A list of {list.TypeName.FullName} is unknown."),
        };

    /// <summary>Old amounts of gold are numbers of many words, the lowest first.</summary>
    private static uint[]? FindWords(ClassRecord record)
    {
        foreach (var name in record.MemberNames)
            if (record.GetRawValue(name) is SZArrayRecord<uint> words) return (uint[])Items(words);
        return null;
    }

    private static BigInteger Number(uint[] words)
    {
        var number = BigInteger.Zero;
        for (var i = words.Length - 1; i >= 0; i--) number = (number << 32) + words[i];
        return number;
    }

    // The compiler stores the property "Name" as "<Name>k__BackingField".
    private static string PlainName(string member) => member.StartsWith('<') ? member[1..member.IndexOf('>')] : member;
}
