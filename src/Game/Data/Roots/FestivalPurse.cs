namespace Brimvale.DTO;

/// <summary>
/// What the player brought home from a festival. Whichever of his computers he goes on with, that comes along once: only what a save
/// has never heard of is added to its purse (<see cref="TakeWinnings"/>).
/// </summary>
public sealed record FestivalPurse
{
    /// <summary>The event's.</summary>
    public string Name { get; set; } = "";

    /// <summary>Won in all visits that are over; with the crowns that await everybody there, whether or not their chest is open yet.</summary>
    public BigInteger Diamonds { get; set; }

    /// <inheritdoc cref="Diamonds"/>
    public BigInteger Crowns { get; set; }

    /// <summary>What he had when he came there last.</summary>
    public BigInteger DiamondsBefore { get; set; }

    /// <inheritdoc cref="DiamondsBefore"/>
    public BigInteger CrownsBefore { get; set; }

    /// <summary>The player joins a festival. Its crowns are given once, though he may first have been there with another computer.</summary>
    public static void Open(PlayerData player, EventConfig festival)
    {
        var reward = festival.PrestigeConfig.CrownsReward;
        var purse = Find(player, festival.Name);
        if (purse != null) player.HasCollectedNewPrestigeReward = true;
        else player.FestivalPurses.Add(purse = new() { Name = festival.Name, Crowns = reward });
        (purse.DiamondsBefore, purse.CrownsBefore) = (player.CurrentWorld.superCash, player.Crowns + (player.HasCollectedNewPrestigeReward ? 0 : reward));
    }

    /// <summary>He leaves it, with so many crowns. What he spent beyond his winnings was his own.</summary>
    /// <returns>His purses from then on.</returns>
    public static List<FestivalPurse> Close(PlayerData player, BigInteger crowns) => player.FestivalPurses.ConvertAll(purse => purse.Name != player.EventConfig?.Name ? purse with { } : purse with
    {
        Diamonds = purse.Diamonds + BigInteger.Max(0, player.CurrentWorld.superCash - purse.DiamondsBefore),
        Crowns = purse.Crowns + BigInteger.Max(0, crowns - purse.CrownsBefore),
    });

    /// <summary>Adds what festivals brought home in another save of the same player, and not in this one.</summary>
    /// <returns>True when there was any.</returns>
    public static bool TakeWinnings(PlayerData player, PlayerData other)
    {
        var hasAny = false;
        foreach (var there in other.FestivalPurses)
        {
            var here = Find(player, there.Name) ?? new() { Name = there.Name };
            var (diamonds, crowns) = (BigInteger.Max(0, there.Diamonds - here.Diamonds), BigInteger.Max(0, there.Crowns - here.Crowns));
            if (diamonds + crowns == 0) continue;
            hasAny = true;
            if (!player.FestivalPurses.Contains(here)) player.FestivalPurses.Add(here);
            (here.Diamonds, here.Crowns) = (here.Diamonds + diamonds, here.Crowns + crowns);
            (player.CurrentWorld.superCash, player.Crowns) = (player.CurrentWorld.superCash + diamonds, player.Crowns + crowns);
            // It isn't won at the festival where he is.
            if (player.EventConfig is { } festival && Find(player, festival.Name) is { } open)
                (open.DiamondsBefore, open.CrownsBefore) = (open.DiamondsBefore + diamonds, open.CrownsBefore + crowns);
        }
        return hasAny;
    }

    public static FestivalPurse? Find(PlayerData player, string festival) => player.FestivalPurses.Find(purse => purse.Name == festival);
}
