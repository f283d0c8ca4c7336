namespace Brimvale;

/// <summary>
/// A slot has a free card that always belongs to it, and takes a bought one in its place. Bought cards wait on no slot (-1)
/// until they are used.
/// </summary>
public static partial class ParcelService
{
    private const double NoPrice = 1000;
    private const int FirstLevelCount = 2;

    /// <summary>Seconds. The field starts again at level 1 for a card, so it must be much better.</summary>
    private const double LongestPayback = 600;

    private static ParcelInfoCollection Cards => GameDataService.PlayerData.ParcelInfoCollection;

    /// <summary>The card in use.</summary>
    public static ParcelInfo? GetParcelAt(ParcelSlot slot) => Cards.Get(slot.ID);

    /// <summary>The bought cards that the slot can take or has.</summary>
    public static List<ParcelInfo> GetAll(ParcelSlot slot) => Cards.GetAllPlayerPurchased(slot.ID);

    public static ParcelInfo? GetDefaultParcel(ParcelSlot slot) =>
        GetDefaultParcelDefinition() is { } definition ? Cards.GetDefaultParcel(slot.ID, definition.ID) : null;

    /// <summary>The first card of a kingdom costs some of its income; from then on the price grows by itself.</summary>
    public static double GetNewParcelPrice(CurrencyType currency) => currency switch
    {
        CurrencyType.Gold => Cards.PriceStack > 0 ? Cards.CurrentParcelPrice : Math.Max(Cards.CurrentParcelPrice, CurrenciesService.PriceOfACard()),
        CurrencyType.Diamonds => Catalogue.ParcelPriceDiamonds,
        _ => NoPrice,
    };

    /// <summary>What a new card costs, if it pays soon enough on that field. Nothing until the tutorial lets the player buy cards.</summary>
    public static Price? GetNewParcelCashPrice(Parcel field)
    {
        if (DataService.data.turorialState <= WorldData.TurorialState.BuildNewWheatParcel) return null;
        var price = GetNewParcelPrice(CurrencyType.Gold);
        return field.GetPaybackOfCard(GetNextKind().BestRoll, price) < LongestPayback ? new(price, CurrencyType.Gold) : null;
    }

    /// <summary>The kind that was researched last; before that a better wheat than the free one.</summary>
    public static ParcelDefinitionConfig GetNextKind() =>
        GetResearchedResource().LastOrDefault() ?? Catalogue.ParcelDefinitions.FindLast(kind => kind.ParcelResource == ParcelDefinitionResource.Wheat)!;

    /// <summary>The kind that is for sale, and those that the lab can still bring.</summary>
    public static IEnumerable<ParcelDefinitionConfig> GetKindsToCome()
    {
        var unlocks = BoostResearchService.GetAll(BoostResearchType.ResourceUnlock).OfType<BoostResearchResourceConfig>().ToList();
        var next = GetNextKind();
        var last = unlocks.FindIndex(unlock => unlock.Resource == next.ParcelResource);
        return unlocks.Skip(last + 1).Where(unlock => !unlock.IsHidden).Select(unlock => Catalogue.Get(unlock.Resource)!).Prepend(next);
    }

    /// <summary>A new card: of the given kind, or of the one that is for sale. Nothing when the price can't be paid.</summary>
    public static ParcelInfo? GenerateNewParcel(Price price, bool ignorePrice, ParcelDefinitionConfig? template)
    {
        template ??= GetNextKind();
        if (!ignorePrice && !CurrenciesService.Purchase(price)) return null;
        var card = Cards.CreateParcel();
        card.CapacityBoost = template.GetCapacity();
        card.ParcelDefinitionID = template.ID;
        card.ParcelPurchasedAmount = price.Amount;
        card.ParcelPurchasedCurrency = price.Type;
        card.IsPurchasedByPlayer = true;
        if (!ignorePrice) CalculateGoldPrice();
        return card;
    }

    /// <summary>Puts a card on a slot: the field begins anew, and a bought card that lay there is free again.</summary>
    public static void UseParcel(ParcelInfo card, ParcelSlot slot)
    {
        if (GetParcelAt(slot) is { } old)
        {
            old.IsUsed = false;
            if (old.IsPurchasedByPlayer || old.ParcelDefinitionID != GetDefaultParcelDefinition()?.ID) old.ParcelSlotId = -1;
        }
        card.ParcelSlotId = slot.ID;
        card.IsUsed = true;
        var field = GetParcelData(slot.ID);
        field.MaxLevelOnSlot = Math.Max(field.MaxLevelOnSlot, field.levelCount);
        field.levelCount = FirstLevelCount;
        TriggerUpdateParcels();
        News.EconomyChanged();
    }

    /// <summary>Takes a card back for what its record says was paid.</summary>
    public static bool SellParcel(ParcelInfo card)
    {
        if (!Cards.Remove(card.ID)) return false;
        CurrenciesService.Reward(card.Price, true);
        return true;
    }

    /// <summary>Gives the field's record the skin of the card in use.</summary>
    public static void SetSlotName(ParcelSlot slot)
    {
        if (DataService.data.ParcelDataCollection.Get(slot.ID) is { } field
            && GetParcelAt(slot) is { } card && GetParcelDefinition(card.ParcelDefinitionID) is { } definition)
            field.slotName = definition.Slot;
    }

    /// <summary>The kinds that can be bought, in the order of the lab.</summary>
    public static List<ParcelDefinitionConfig> GetResearchedResource()
    {
        var found = new List<ParcelDefinitionConfig>();
        foreach (var item in BoostResearchService.GetAll(BoostResearchType.ResourceUnlock))
            foreach (var progress in BoostResearchService.GetAllBoostResearchProgress(item))
                if (item is BoostResearchResourceConfig unlock && IsComplete(progress) && Catalogue.Get(unlock.Resource) is { } definition)
                    found.Add(definition);
        return found;
    }

    public static bool HasParcelResource(ParcelDefinitionResource resource) =>
        GameDataService.HasWorld() && GameDataService.PlayerData?.ParcelInfoCollection != null
        && BoostResearchService.GetAllBoostResearchProgress(BoostResearchService.GetAllResearch().GetResourceUnlock(resource)).Exists(IsComplete);

    private static bool IsComplete(BoostResearchResult progress) =>
        progress.PlayerResearchProgress is { } done && progress.GameConfigResearchItem!.FindTier(done.TierIndex) is { } tier && progress.IsCompleted(tier);

    /// <summary>Every card makes the next one dearer, up to a last step. Selling doesn't.</summary>
    private static void CalculateGoldPrice()
    {
        if (Cards.PriceStack >= Catalogue.MaxPriceSteps) return;
        Cards.CurrentParcelPrice = GetNewParcelPrice(CurrencyType.Gold) * Catalogue.ParcelGoldPriceIncrease;
        Cards.PriceStack++;
    }
}
