namespace Brimvale;

/// <summary>Takes the game's events. Without one nobody hears of them.</summary>
public interface IAnalyticsSink
{
    void Send(string eventName, IReadOnlyList<EventParameter> parameters);
}

/// <summary>Who hears of what happens in the game, in this order; nobody by default.</summary>
public sealed class AnalyticsSinks
{
    /// <summary>Which campaign brought the player.</summary>
    public IAnalyticsSink? Attribution { get; set; }

    public IAnalyticsSink? SocialNetwork { get; set; }

    public IAnalyticsSink? Analytics { get; set; }

    public IAnalyticsSink? Engine { get; set; }

    /// <summary>Films on request, watched from beginning to end.</summary>
    public IAnalyticsSink? LiveOperations { get; set; }

    /// <summary>Developers read everything in one file.</summary>
    public static AnalyticsSinks To(string file) => new()
    {
        Attribution = new EventFile(file, "attribution"),
        SocialNetwork = new EventFile(file, "social"),
        Analytics = new EventFile(file, "analytics"),
        Engine = new EventFile(file, "engine"),
        LiveOperations = new EventFile(file, "live"),
    };
}
