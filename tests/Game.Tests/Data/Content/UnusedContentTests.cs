using System.Reflection.Metadata;
using System.Reflection.Metadata.Ecma335;
using System.Reflection.PortableExecutable;
using System.Text.Json;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

/// <summary>Finds what lies in the content and is named by nobody: neither by a record or a figure nor by the program.</summary>
public class UnusedContentTests
{
    private const string Separators = "/_-.";

    private readonly HashSet<string> _words = [];

    [Fact]
    public void Everything_in_the_content_is_used()
    {
        foreach (var file in Directory.GetFiles(DesktopProgram.Folder, "Brimvale*.dll")) ReadProgram(file);
        foreach (var folder in new[] { "balance", "art/figures" })
            foreach (var file in Directory.GetFiles(ContentFolder.File(folder), "*.json"))
                ReadValues(JsonDocument.Parse(File.ReadAllText(file), new() { CommentHandling = JsonCommentHandling.Skip, AllowTrailingCommas = true }).RootElement);
        var names = GameContent.FindNames(TextFolder.Read(ContentFolder.File("texts")), GameContent.Balance.Shop.ToDTO());

        // A drawing's parts belong to it.
        var drawings = names.Pictures.Where(name => !names.Pictures.Any(other => name.StartsWith(other + "/", StringComparison.Ordinal)));
        var unused = names.Texts.Concat(names.Sounds).Concat(drawings).Where(name => !IsNamed(name)).Order(StringComparer.Ordinal).ToList();
        Assert.True(unused.Count == 0, $"Nobody uses: {string.Join(", ", unused)}");
    }

    private void ReadProgram(string file)
    {
        using var image = new PEReader(File.OpenRead(file));
        var reader = image.GetMetadataReader();
        for (var literal = MetadataTokens.UserStringHandle(1); !literal.IsNil; literal = reader.GetNextHandle(literal))
        {
            var word = reader.GetUserString(literal);
            _words.UnionWith([word, word.TrimEnd('/')]);
        }
        // Texts are named after classes and members of enumerations, too.
        foreach (var type in reader.TypeDefinitions) _words.Add(reader.GetString(reader.GetTypeDefinition(type).Name));
        foreach (var field in reader.FieldDefinitions) _words.Add(reader.GetString(reader.GetFieldDefinition(field).Name));
    }

    private void ReadValues(JsonElement value)
    {
        if (value.ValueKind == JsonValueKind.Object)
            foreach (var member in value.EnumerateObject()) ReadValues(member.Value);
        else if (value.ValueKind == JsonValueKind.Array)
            foreach (var item in value.EnumerateArray()) ReadValues(item);
        else if (value.ValueKind == JsonValueKind.String) _words.Add(value.GetString()!);
    }

    /// <summary>Names may be put together from words and numbers, which meet at a separator or at a capital.</summary>
    private bool IsNamed(string name, int from = 0)
    {
        if (from == name.Length || _words.Contains(name[from..])) return true;
        for (var end = from + 1; end < name.Length; end++)
        {
            var isJoint = Separators.Contains(name[end]) || Separators.Contains(name[end - 1]) || char.IsDigit(name[end]) || char.IsUpper(name[end]);
            if (isJoint && IsWord(name[from..end]) && IsNamed(name, end)) return true;
        }
        return name[from..].All(char.IsDigit);
    }

    private bool IsWord(string part) => _words.Contains(part) || part.All(char.IsDigit);
}
