using System.Globalization;

namespace Brimvale;

/// <summary>What the player has to know about the saves, waiting to be shown.</summary>
public static class PlayerNotices
{
    [ThreadStatic]
    private static Queue<string>? waiting;

    public static void Add(string textId, params object[] values)
    {
        var text = string.Format(CultureInfo.InvariantCulture, ContentData.getLabelText(textId), values);
        Log.Warning(text);
        (waiting ??= []).Enqueue(text);
    }

    /// <summary>The oldest notice, once.</summary>
    public static string? Take() => waiting != null && waiting.TryDequeue(out var text) ? text : null;
}
