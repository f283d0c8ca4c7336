using System.Globalization;

namespace Brimvale;

public static class CustomUtils
{
    public static float getPercent(float total, float part) => 100 / total * part;

    public static float getSizeFromPercent(float percent, float total) => total / 100 * percent;

    /// <summary>Minutes and seconds of a text such as "125.7": 02:05. Minutes go on beyond an hour.</summary>
    public static string convertTimeToString(string timeString)
    {
        var seconds = int.Parse(timeString.Split('.')[0], CultureInfo.InvariantCulture);
        return $"{seconds / 60:D2}:{seconds % 60:D2}";
    }

    /// <summary>01:00:00, 03:04 or 04. Whole days are dropped.</summary>
    public static string SetTimeString(int time)
    {
        var span = TimeSpan.FromSeconds(time);
        return ToolCollection.TimespanToShortString(span - TimeSpan.FromDays(span.Days));
    }
}
