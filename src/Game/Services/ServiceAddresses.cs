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

    public static ServiceAddresses Read() => new BalanceFolder(ContentFolder.File("balance")).Read<ServiceAddresses>(nameof(ServiceAddresses));
}
