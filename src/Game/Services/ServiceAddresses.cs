namespace Brimvale;

/// <summary>Where the game asks others on the network or sends the player. Tests and play scripts have no addresses and ask nobody.</summary>
public sealed class ServiceAddresses
{
    /// <summary>Any web host: its answers carry the time.</summary>
    public Uri? TimeHost { get; set; }

    /// <summary>A web folder with "Events.json" and "Balancing.json"; ends with a slash.</summary>
    public Uri? Documents { get; set; }

    /// <summary>The page about what the game keeps of its players, linked where it asks for their consent.</summary>
    public Uri? PrivacyPage { get; set; }

    /// <summary>Where friends who are invited get the game.</summary>
    public Uri? GamePage { get; set; }

    /// <summary>Where players can rate the game. Without one nobody is asked.</summary>
    public Uri? RatingPage { get; set; }

    /// <summary>Where the makers read what players write them.</summary>
    public string? FeedbackMail { get; set; }

    /// <summary>The host of the players' survey. Without one nobody is asked.</summary>
    public Uri? SurveyHost { get; set; }

    /// <summary>32 letters that the survey's host knows, too: with them it recognises a player, whose number stays unknown to it.</summary>
    public string SurveyKey { get; set; } = "";

    public static ServiceAddresses Read() => new BalanceFolder(ContentFolder.File("balance")).Read<ServiceAddresses>(nameof(ServiceAddresses));
}
