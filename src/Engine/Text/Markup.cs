/*
 * Cuts a text into runs of one style each, in reading order and in a single pass. Read stops at
 * each tag or line break, stores the plain text before it and asks ReadStyle what an opening tag
 * changes. A stack holds the style before each opened tag, which a closing tag brings back.
 */
using System.Globalization;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A stretch of text in one style, a small picture within it, or the end of a line.</summary>
internal readonly record struct TextRun(string Text, TextRunStyle Style, int Sprite = -1, bool EndsLine = false);

/// <summary>
/// A null colour leaves the choice to the label's own style.
/// </summary>
internal readonly record struct TextRunStyle(float Size, SKColor? Color, bool Bold);

/// <summary>Reads <c>&lt;b&gt; &lt;br&gt; &lt;color=#ffe27a&gt; &lt;size=40&gt; &lt;size=80%&gt; &lt;sprite=2&gt;</c>; what it doesn't know stays text.</summary>
internal static class Markup
{
    public static List<TextRun> Read(string text, float size)
    {
        var runs = new List<TextRun>();
        var styles = new Stack<(string Tag, TextRunStyle Before)>();
        var style = new TextRunStyle(size, null, false);
        var start = 0;
        for (var i = 0; i < text.Length; i++)
        {
            var length = 1;
            if (text[i] == '<')
            {
                var end = text.IndexOf('>', i);
                // Without a closing bracket the rest stays plain text, later line breaks included.
                if (end < 0) break;
                length = end - i + 1;
            }
            else if (text[i] != '\n') continue;
            var tag = text.AsSpan(i, length).Trim("<>/ ");
            var isEnd = length > 1 && text[i + 1] == '/';
            var next = style;
            TextRun? own = null;
            // A closing tag with nothing open is swallowed and leaves the style as it is.
            if (length == 1 || tag is "br") own = new TextRun("", style, EndsLine: true);
            else if (isEnd && tag is "b" or "color" or "size") next = styles.TryPop(out var outer) ? outer.Before : style;
            else if (tag.StartsWith("sprite=") && int.TryParse(tag[7..].Trim('"'), CultureInfo.InvariantCulture, out var sprite))
                own = new TextRun("", style, sprite);
            else if (ReadStyle(tag, style, size) is { } changed) next = changed;
            else continue;

            // The text before the tag still has the old style, so it is stored before the style
            // changes. In "a<b>c</b>" the first tag stores "a" and moves start to 4; the second
            // stores "c" in bold.
            if (i > start) runs.Add(new TextRun(text[start..i], style));
            if (own != null) runs.Add(own.Value);
            else if (!isEnd) styles.Push((tag.ToString(), style));
            style = next;
            i += length - 1;
            start = i + 1;
        }
        if (start < text.Length) runs.Add(new TextRun(text[start..], style));
        return runs;
    }

    private static TextRunStyle? ReadStyle(ReadOnlySpan<char> tag, in TextRunStyle style, float size)
    {
        if (tag is "b") return style with { Bold = true };
        if (tag.StartsWith("color=") && SKColor.TryParse(tag[6..].Trim('"').ToString(), out var color)) return style with { Color = color };
        if (!tag.StartsWith("size=")) return null;
        var value = tag[5..].Trim('"');
        var isPart = value.EndsWith("%");
        if (!float.TryParse(value.TrimEnd('%'), CultureInfo.InvariantCulture, out var number)) return null;
        // A percentage counts from the text's base size, not the surrounding one: with base 40,
        // 80% gives 32 even inside a size of 20.
        return style with { Size = isPart ? size * number / 100 : number };
    }
}
