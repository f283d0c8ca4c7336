using System.Text;

namespace Brimvale.Tests;

/// <summary>An object as the platform's old serializer stored it, with its class name and members.</summary>
public sealed record OldRecord(string Class, params (string Name, object? Value)[] Members)
{
    /// <summary>An enumeration's value.</summary>
    public static OldRecord Choice(string name, int value) => new(name, ("value__", value));

    public static OldRecord Date(DateTime time) => new("SerializableDatetime", ("dateTime", time), ("_dateTime", null));
}

/// <summary>Writes such objects byte by byte.</summary>
public sealed class OldRecordWriter(BinaryWriter output)
{
    private const int Library = 1;

    private readonly Queue<Action> _later = [];
    private int _lastId = Library;

    public static byte[] Write(OldRecord root)
    {
        using var bytes = new MemoryStream();
        using var output = new BinaryWriter(bytes, Encoding.UTF8);
        new OldRecordWriter(output).WriteFile(root);
        return bytes.ToArray();
    }

    private int NewId() => ++_lastId;

    private void WriteFile(OldRecord root)
    {
        output.Write((byte)0);
        foreach (var part in new[] { Library + 1, -1, 1, 0 }) output.Write(part);
        output.Write((byte)12);
        output.Write(Library);
        output.Write("Assembly-CSharp, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null");
        WriteRecord(root);
        while (_later.TryDequeue(out var write)) write();
        output.Write((byte)11);
    }

    private void WriteRecord(OldRecord record)
    {
        output.Write((byte)5);
        WriteClass(record.Class, record.Members);
        output.Write(Library);
        foreach (var (_, value) in record.Members) WriteValue(value);
    }

    private void WriteClass(string name, (string Name, object? Value)[] members)
    {
        output.Write(NewId());
        output.Write(name);
        output.Write(members.Length);
        foreach (var member in members) output.Write(member.Name);
        foreach (var member in members) output.Write(KindOf(member.Value));
        foreach (var member in members)
            if (Primitive(member.Value) is { } type) output.Write(type);
            else if (member.Value is uint[]) output.Write((byte)15);
    }

    private static byte KindOf(object? value) => value switch
    {
        string => 1,
        uint[] => 7,
        _ => (byte)(Primitive(value) == null ? 2 : 0),
    };

    private static byte? Primitive(object? value) => value switch { bool => 1, double => 6, int => 8, float => 11, TimeSpan => 12, DateTime => 13, _ => null };

    private void WriteValue(object? value)
    {
        switch (value)
        {
            case null: output.Write((byte)10); break;
            case bool flag: output.Write(flag); break;
            case int number: output.Write(number); break;
            case double number: output.Write(number); break;
            case float number: output.Write(number); break;
            case TimeSpan span: output.Write(span.Ticks); break;
            case DateTime time: output.Write(time.Ticks | (time.Kind == DateTimeKind.Utc ? 1L << 62 : 0)); break;
            case string text:
                output.Write((byte)6);
                output.Write(NewId());
                output.Write(text);
                break;
            case uint[] words:
                output.Write((byte)15);
                output.Write(NewId());
                output.Write(words.Length);
                output.Write((byte)15);
                foreach (var word in words) output.Write(word);
                break;
            case OldRecord record: WriteRecord(record); break;
            case OldRecord[] list: WriteList(list); break;
            default: throw new NotSupportedException(value.GetType().Name);
        }
    }

    /// <summary>The items of a list follow after the record that holds it, with room to spare.</summary>
    private void WriteList(OldRecord[] list)
    {
        var item = list[0].Class;
        output.Write((byte)4);
        output.Write(NewId());
        output.Write($"System.Collections.Generic.List`1[[{item}, Assembly-CSharp, Version=0.0.0.0, Culture=neutral, PublicKeyToken=null]]");
        output.Write(3);
        foreach (var name in new[] { "_items", "_size", "_version" }) output.Write(name);
        output.Write([4, 0, 0]);
        output.Write(item + "[]");
        output.Write(Library);
        output.Write([8, 8]);
        var items = NewId();
        output.Write((byte)9);
        output.Write(items);
        output.Write(list.Length);
        output.Write(1);
        _later.Enqueue(() => WriteItems(items, list));
    }

    private void WriteItems(int id, OldRecord[] list)
    {
        output.Write((byte)7);
        output.Write(id);
        output.Write((byte)0);
        output.Write(1);
        output.Write(list.Length + 2);
        output.Write((byte)4);
        output.Write(list[0].Class);
        output.Write(Library);
        foreach (var record in list) WriteRecord(record);
        output.Write([13, 2]);
    }
}
