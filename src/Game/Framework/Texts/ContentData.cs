using System.Globalization;

namespace Brimvale;

/// <summary>All visible texts by their ids, in the player's language.</summary>
public static class ContentData
{
    private static readonly Lazy<TextFolder> ownTexts = new(() => TextFolder.Read(ContentFolder.File("texts")));

    private static ref IReadOnlyDictionary<string, string>? labels => ref Device.Current.Texts;

    /// <summary>"en" or "de".</summary>
    public static string? lan
    {
        get => Device.Current.Language;
        private set => Device.Current.Language = value;
    }

    /// <summary>In the language of the running game.</summary>
    public static void loadData() => loadData(Runtime.Current.Services.Get<GameLanguage>());

    /// <exception cref="InvalidDataException">A file is damaged.</exception>
    public static void loadData(GameLanguage language)
    {
        lan = language.Code;
        labels = ownTexts.Value.In(lan);
        Device.Current.Numbers = new NumberFormatInfo { NumberDecimalSeparator = getLabelText("DecimalSign") };
    }

    /// <summary>How the language writes numbers. Amounts that are paid and earned look the same everywhere: <see cref="ToolCollection.GetNumberString(double)"/>.</summary>
    public static NumberFormatInfo Numbers => Device.Current.Numbers ?? NumberFormatInfo.InvariantInfo;

    /// <summary>The text, or an empty one when there is none of that id.</summary>
    public static string getLabelText(string id) => labels?.GetValueOrDefault(id) ?? "";

    /// <summary>The text with values in the places of its <c>{0}</c>, <c>{1}</c> and so on.</summary>
    public static string getLabelText(string id, params object[] values) => string.Format(Numbers, getLabelText(id), values);
}

public sealed partial class Device
{
    internal IReadOnlyDictionary<string, string>? Texts;
    internal string? Language;
    internal NumberFormatInfo? Numbers;
}
