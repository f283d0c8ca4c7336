using System.Xml;
using System.Xml.Linq;

namespace Brimvale;

/// <summary>
/// The texts of a folder's XML files, read together. Below each file's root stands an element for each language, in it a
/// <c>label</c> for each text.
/// </summary>
public sealed class TextFolder
{
    public static readonly IReadOnlyList<string> Languages = ["en", "de"];

    private readonly Dictionary<string, Dictionary<string, string>> _texts = Languages.ToDictionary(language => language, _ => new Dictionary<string, string>());
    private readonly List<string> _doubled = [];

    private TextFolder()
    {
    }

    /// <summary>What a designer has to mend: ids that stand twice or lack a language.</summary>
    public IEnumerable<string> Problems =>
        _doubled.Concat(
            from language in Languages
            from id in _texts.Values.SelectMany(texts => texts.Keys).Distinct()
            where !_texts[language].ContainsKey(id)
            select $"The text '{id}' is missing in '{language}'.");

    public IReadOnlyDictionary<string, string> In(string language) => _texts[language];

    /// <exception cref="InvalidDataException">A file is no such XML.</exception>
    public static TextFolder Read(string folder)
    {
        var texts = new TextFolder();
        foreach (var file in Directory.GetFiles(folder, "*.xml").Order(StringComparer.Ordinal)) texts.ReadFile(file);
        return texts;
    }

    private void ReadFile(string file)
    {
        try
        {
            using var reader = XmlReader.Create(file, new XmlReaderSettings { DtdProcessing = DtdProcessing.Prohibit, XmlResolver = null });
            var root = XDocument.Load(reader).Root!;
            foreach (var language in Languages)
            {
                foreach (var label in root.Elements(language).Elements("label"))
                {
                    var id = label.Attribute("id")?.Value ?? throw new XmlException($"A label in '{language}' has no id.");
                    if (!_texts[language].TryAdd(id, label.Value)) _doubled.Add($"The text '{id}' stands twice in '{language}', again in {Path.GetFileName(file)}.");
                }
            }
        }
        catch (XmlException error)
        {
            throw new InvalidDataException($"{Path.GetFileName(file)}: {error.Message}", error);
        }
    }
}
