using System.Globalization;

namespace Halcyforge.Utils;

/// <summary>Versions and dates as web services write them.</summary>
public static class GeneralUtils
{
    /// <summary>1_4 of the version 1.4.2.</summary>
    public static string AppVersionShort() => string.Join('_', Brimvale.GameApp.Version.Split('.').Take(2));

    public static string DateTimeToJSString(DateTime date) => date.ToString("O", CultureInfo.InvariantCulture);

    /// <summary>The earliest date of all when the text is none.</summary>
    public static DateTime JSToDateTimeUTC(string date) =>
        DateTime.TryParseExact(date, ["O", "yyyy-MM-ddTHH:mm:ss.FFFZ"], CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal, out var time)
            ? time
            : DateTime.MinValue;
}

/// <summary>Whole numbers between two others, which belong to it.</summary>
public readonly record struct SerializableRange(int From, int To)
{
    public bool Contains(int val) => val >= From && val <= To;

    public int Random() => Runtime.Current.Random.Next(From, To + 1);
}
