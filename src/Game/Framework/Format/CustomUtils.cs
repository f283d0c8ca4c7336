namespace Brimvale;

public static class CustomUtils
{
    /// <summary>01:00:00, 03:04 or 04. Whole days are dropped.</summary>
    public static string SetTimeString(int time)
    {
        var span = TimeSpan.FromSeconds(time);
        return ToolCollection.TimespanToShortString(span - TimeSpan.FromDays(span.Days));
    }
}
