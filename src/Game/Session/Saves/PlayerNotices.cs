using System.Globalization;

namespace Brimvale;

/// <summary>What the player has to know about the saves, waiting to be shown.</summary>
public sealed class PlayerNotices
{
    private readonly Queue<string> _waiting = [];

    public static void Add(string textId, params object[] values)
    {
        var text = string.Format(CultureInfo.InvariantCulture, ContentData.getLabelText(textId), values);
        Log.Warning(text);
        Runtime.Current.Services.Get<PlayerNotices>()._waiting.Enqueue(text);
    }

    /// <summary>The oldest notice, once.</summary>
    public static string? Take() => Runtime.Current.Services.Get<PlayerNotices>()._waiting.TryDequeue(out var text) ? text : null;
}
