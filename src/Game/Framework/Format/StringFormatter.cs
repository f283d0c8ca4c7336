/*
 * Holds a template and its replacements, and builds the text anew at each ToString, so later
 * additions count.
 */
namespace Brimvale;

/// <summary>Fills named placeholders: "Field {FieldId}" with "{FieldId}" = "7" reads "Field 7".</summary>
public sealed class StringFormatter(string template, Dictionary<string, string> parameters)
{
    public StringFormatter(string template) : this(template, [])
    {
    }

    public static StringFormatter Create(string template, Dictionary<string, string> parameters) => new(template, parameters);

    /// <summary>
    /// Throws when the key is already there.
    /// </summary>
    public void Add(string key, string value) => parameters.Add(key, value);

    public override string ToString()
    {
        var text = template;
        // Replacements run one after another: with "{A}" = "{B}" and then "{B}" = "1", "{A}" reads
        // "1".
        foreach (var (key, value) in parameters) text = text.Replace(key, value, StringComparison.Ordinal);
        return text;
    }
}
