using System.Globalization;
using System.Reflection;

namespace Brimvale.Developer;

/// <summary>Writes rows as a table for a spreadsheet: their public fields are the columns.</summary>
public static class CsvExport
{
    /// <summary>No line break stands after the last row.</summary>
    public static string Write<T>(IEnumerable<T> rows)
    {
        var columns = typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public);
        var lines = rows.Select(row => string.Join(',', columns.Select(column => Cell(column.GetValue(row)))));
        return string.Join(Environment.NewLine, lines.Prepend(string.Join(',', columns.Select(column => column.Name))));
    }

    private static string Cell(object? value)
    {
        var text = Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
        return text.AsSpan().ContainsAny(",;\r\n") ? $"\"{text}\"" : text;
    }
}
