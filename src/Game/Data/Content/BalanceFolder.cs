using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Brimvale;

/// <summary>
/// The records that designers write in <c>content/balance</c>, a file each. Names of values and enumerations are exact:
/// an unknown or doubled one is an error that names file and line.
/// </summary>
public sealed class BalanceFolder(string folder)
{
    private static readonly JsonSerializerOptions options = new(RecordJson.Options)
    {
        PropertyNameCaseInsensitive = false,
        AllowDuplicateProperties = false,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        UnmappedMemberHandling = JsonUnmappedMemberHandling.Disallow,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { LeaveOutComputed, CompleteAuthored } },
    };

    static BalanceFolder()
    {
        foreach (var converter in AuthoredConverters.All) options.Converters.Add(converter);
    }

    /// <exception cref="InvalidDataException">The file is missing or not such a record.</exception>
    public T Read<T>(string name) => (T)Read(name, typeof(T));

    public object Read(string name, Type type)
    {
        var file = Path.Combine(folder, name + ".json");
        try
        {
            return JsonSerializer.Deserialize(File.ReadAllBytes(file), type, options)
                ?? throw new InvalidDataException($"{name}.json holds nothing.");
        }
        catch (JsonException error)
        {
            var message = error.Message.Split(" Path: ")[0];
            throw new InvalidDataException($"{name}.json, line {error.LineNumber + 1}, {error.Path}: {message}", error);
        }
        catch (FileNotFoundException error)
        {
            throw new InvalidDataException($"{name}.json is missing.", error);
        }
    }

    private static void LeaveOutComputed(JsonTypeInfo type)
    {
        for (var i = type.Properties.Count - 1; i >= 0; i--)
            if (type.Properties[i].Set == null) type.Properties.RemoveAt(i);
    }

    private static void CompleteAuthored(JsonTypeInfo type)
    {
        if (type.Type.IsAssignableTo(typeof(IAuthored))) type.OnDeserialized = record => ((IAuthored)record).Complete();
    }
}
