namespace Brimvale.DTO;

/// <summary>What the player did once for all kingdoms.</summary>
public sealed class GameData : IAuthored
{
    public int selectedWorldID { get; set; }

    /// <summary>The question for a rating is done with.</summary>
    public bool rated { get; set; }

    public bool FeedbackSurveyShown { get; set; }
    public bool HasReceivedSurveyReward { get; set; }

    /// <summary>The last festival that the player has looked at.</summary>
    public string? KnownEvent { get; set; }

    public bool InitShopBootDone { get; set; }
    public SerializableVersion GameVersion { get; set; }
    public ShopPlayerData ShopPlayerData { get; set; } = null!;
    public AchievementPlayerData AchievementPlayerData { get; set; } = null!;

    public void ApplyNextPrestige(PrestigeConfig pres)
    {
        selectedWorldID = pres.WorldId;
        AchievementPlayerData.Clear();
    }

    /// <summary>A new player's shop is empty but for its first offer.</summary>
    void IAuthored.Complete()
    {
        var firstOffer = ShopPlayerData.CurrentOffer;
        ShopPlayerData = ShopPlayerData.Clone();
        ShopPlayerData.CurrentOffer = firstOffer;
    }
}
