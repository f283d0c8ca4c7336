using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>The player's side of the shop, shared by all kingdoms.</summary>
public sealed class ShopPlayerData
{
    /// <summary>The catalogue that this state was last fitted to.</summary>
    public SerializableVersion ShopVersion { get; set; }
    public int IsFirstPurchased { get; set; }
    public string? CurrentOffer { get; set; }
    public SerializableTimespan? CurrentOfferRefreshTime { get; set; }
    public SerializableDatetime? CurrentOfferActivatedTime { get; set; }
    [Deadline] public SerializableDatetime? NextBoosterOfferTime { get; set; }
    public SerializableDatetime? LastDailyPickUp { get; set; }
    /// <summary>When the player last took a product that would cost real money elsewhere.</summary>
    public SerializableDatetime? LastGift { get; set; }
    /// <summary>When a film last brought diamonds, and how many did so on that day.</summary>
    public SerializableDatetime? LastFilm { get; set; }
    public int FilmsThatDay { get; set; }
    public List<BuyableItem>? PurchasedItems { get; set; }
    public List<string>? BoosterOffer { get; set; }

    /// <summary>Despite its name an empty state: a new game starts with it, whatever the template holds.</summary>
    public ShopPlayerData Clone() => new()
    {
        CurrentOfferRefreshTime = TimeSpan.Zero,
        CurrentOfferActivatedTime = default(DateTime),
        NextBoosterOfferTime = default(DateTime),
        LastDailyPickUp = default(DateTime),
        PurchasedItems = [],
        BoosterOffer = [],
    };
}

/// <summary>The player's state of one product.</summary>
public sealed class BuyableItem
{
    public string ProductId { get; set; } = null!;
    public bool hasPurchased { get; set; }
    public bool CanComeback { get; set; }
    public bool CanPurchasedUnlimited { get; set; }
    public SerializableTimespan? AvailableTime { get; set; }
    public SerializableTimespan? LaunchTime { get; set; }
    /// <summary>Start of the current window.</summary>
    public SerializableDatetime? ActivatedTime { get; set; }
    /// <summary>End of its run as the current offer.</summary>
    [Deadline] public SerializableDatetime? OffTime { get; set; }
    public List<string>? PackageContent { get; set; }
    public string? ItemPurchasedCondition { get; set; }
    public double Price { get; set; }
    public CurrencyType PriceCurrency { get; set; }
    public double PurchasedValue { get; set; }
    public CurrencyType PurchasedCurrency { get; set; }
    /// <summary>The player has seen the product's button.</summary>
    public bool HasSeen { get; set; }

    [JsonIgnore] public Price BuyPrice => new(Price, PriceCurrency);
}
