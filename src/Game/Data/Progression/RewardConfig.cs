namespace Brimvale.DTO;

/// <summary>What the player gets for small services. Seconds are those of the kingdom's income.</summary>
public sealed class RewardConfig
{
    public double FilmSeconds { get; set; }
    public double KingSeconds { get; set; }
    public double KingLeastGold { get; set; }
    public double ThiefSeconds { get; set; }

    /// <summary>Multiplies the gold earned while the player was away.</summary>
    public int WelcomeFilmFactor { get; set; }
    public int WelcomeDiamondFactor { get; set; }

    /// <summary>One chest in so many holds diamonds in place of gold.</summary>
    public int LuckyChestOneIn { get; set; }
    /// <summary>From and to.</summary>
    public Vector2 GoldenChestDiamonds { get; set; }
    public Vector2 SilverChestDiamonds { get; set; }
    public double ChestLeastGold { get; set; }

    /// <summary>After so many beaten orks a chest is lost: each is worth more than the one before, and the last holds diamonds.</summary>
    public List<int> LostChestOrks { get; set; } = [];
    public double LostChestSeconds { get; set; }
    public double LostChestLeastGold { get; set; }
    public int LostChestDiamonds { get; set; }

    public int MilestoneDiamonds { get; set; }
    public int FirstQuestDiamonds { get; set; }
    public int ProfileDiamonds { get; set; }
    public int SurveyDiamonds { get; set; }

    public int FriendsForDouble { get; set; }
}
