namespace Brimvale;

/// <summary>The shop's catalogue.</summary>
public sealed class ShopConfig
{
    public SerializableVersion ShopVersion { get; set; }
    public List<ShopItemConfig> BuyableItems { get; set; } = null!;
    /// <summary>The products that take turns as the current offer.</summary>
    [Product] public List<string> AvailableOffers { get; set; } = null!;
    /// <summary>X and Y: the least and the most times of the idle income in a shop chest.</summary>
    public Vector2 ShopChestMinMax { get; set; }
    /// <summary>The same for the daily gift, in whole numbers.</summary>
    public Vector2 DailyGiftMinMax { get; set; }
    public double ShopChestLeastGold { get; set; }
    /// <summary>Films that bring diamonds, each day.</summary>
    public int FilmsForDiamonds { get; set; }
    /// <summary>How long the boosters that take turns are on show.</summary>
    public SerializableTimespan BoosterOfferTime { get; set; } = null!;
    // These three add to a factor of 1; the next three are the factor.
    public float PermaBoosterDPS { get; set; } = 1;
    public float PermaBoosterSpeed { get; set; } = 1;
    public float PermaBoosterCapacity { get; set; } = 1;
    public float PermaBoosterWelcomeBack { get; set; } = 1;
    public float PermaBoosterBallonFrequency { get; set; } = 1;
    public float PermaBoosterJokerFrequency { get; set; } = 1;
    /// <summary>Marks a product that the player hasn't seen yet.</summary>
    public Picture ShopExclamationMark { get; set; }
    public Picture ShopPurchasable { get; set; }
}

public sealed class ShopItemConfig
{
    public string ProductId { get; set; } = null!;
    /// <summary>Where the shop shows it; packages and the king's recommendations also hold products that stand nowhere.</summary>
    public ShopShelf Shelf { get; set; }
    public Picture Icon { get; set; }
    /// <summary>Left out for boosters, which have names of their own.</summary>
    [TextId] public string Title { get; set; } = "";
    [TextId] public string Text { get; set; } = "";
    public bool hasPurchased { get; set; }
    /// <summary>A new window opens when the old one has passed.</summary>
    public bool CanComeback { get; set; }
    /// <summary>Never owned: can be bought again and again.</summary>
    public bool CanPurchasedUnlimited { get; set; }
    /// <summary>How long the product is on show, always if the content says nothing; for an offer, how long it runs.</summary>
    public SerializableTimespan AvailableTime { get; set; } = TimeSpan.FromDays(36500);
    /// <summary>For an offer: the pause after the one before.</summary>
    public SerializableTimespan? LaunchTime { get; set; }
    [Product] public List<string> PackageContent { get; set; } = [];
    /// <summary>A product that must be owned before this one shows.</summary>
    [Product] public string? ItemPurchasedCondition { get; set; }
    public double Price { get; set; }
    public CurrencyType PriceCurrency { get; set; }
    public double PurchasedValue { get; set; }
    public CurrencyType PurchasedCurrency { get; set; }
    /// <summary>For gold that grows with the kingdom: so many seconds of its income.</summary>
    public double IdleCashFactor { get; set; }

    public Price BuyPrice => new(Price, PriceCurrency);
}

/// <summary>The parts of the shop.</summary>
public enum ShopShelf
{
    None,
    /// <summary>One at a time, at the top.</summary>
    Offers,
    Boosters,
    /// <summary>Three of them for an hour.</summary>
    HourlyBoosters,
    Diamonds,
    Gold,
    /// <summary>What is bought once, and what fits nowhere else.</summary>
    Extras,
}
