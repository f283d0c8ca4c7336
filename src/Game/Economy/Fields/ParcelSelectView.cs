namespace Brimvale;

/// <summary>Chooses what grows on a field.</summary>
public sealed class ParcelSelectView : CardLayer<ParcelInfo>
{
    private ParcelSlot _slot = null!;

    private Parcel Field => ParcelService.GetParcel(_slot.ID)!;

    protected override string ReportName => "Parcel";

    public void Boot(ParcelSlot slot)
    {
        _slot = slot;
        DataService.data.ParcelUpgradeOpened = true;
        ParcelService.PatchParcel(slot);
        ParcelService.OnParcelsUpdated += Refresh;
        // Until the manager's boost ends the field yields more.
        BoosterService.OnBoostersUpdated += ShowPrices;
        Begin(ContentData.getLabelText("ParcelSelectView_Field", slot.ID + 1, ContentData.getLabelText("ParcelSelectView_Headline")));
    }

    public override void DeleteLayer()
    {
        ParcelService.OnParcelsUpdated -= Refresh;
        BoosterService.OnBoostersUpdated -= ShowPrices;
        base.DeleteLayer();
    }

    protected override IEnumerable<ParcelInfo> GetCards() => ParcelService.GetAll(_slot).Prepend(ParcelService.PatchParcel(_slot));

    protected override CardFace GetFace(ParcelInfo card)
    {
        // The free card is what the kingdom itself grows.
        var own = card.IsPurchasedByPlayer ? null : ParcelService.GetParcelDefinition(PrestigeService.GetCurrent().FinalParcelResource);
        var definition = own ?? ParcelService.GetParcelDefinition(card.ParcelDefinitionID)!;
        var capacity = own?.MaxCapa ?? card.CapacityBoost;
        var isTaken = ParcelService.GetAll(_slot).Exists(other => other.ParcelSlotId == _slot.ID);
        var part = CardTalent.PartOfCapacity(capacity, definition.MaxCapa);
        return new(ContentData.getLabelText(definition.ParcelHeadlineKey), () => CardPortraits.OfField($"{definition.ParcelIcon}"),
            [new("icons/gold-sack", ContentData.getLabelText("ParcelSelectEffect_Capacity"), capacity, part)])
        { IsUsed = card.IsPurchasedByPlayer || isTaken ? card.IsUsed : true, IsBought = card.IsPurchasedByPlayer, Paid = card.Price };
    }

    protected override IEnumerable<Candidate> GetCandidates() =>
        ParcelService.GetKindsToCome().Where(IsBetter).Select(kind => new Candidate(
            ContentData.getLabelText(kind.ParcelHeadlineKey), () => CardPortraits.OfField($"{kind.ParcelIcon}"),
            [new("icons/gold-sack", ContentData.getLabelText("ParcelSelectEffect_Capacity"), kind.BestRoll, 1)]));

    protected override bool IsAnyForSale => IsBetter(ParcelService.GetNextKind());

    /// <summary>With some luck.</summary>
    private bool IsBetter(ParcelDefinitionConfig kind) => kind.BestRoll > Field.CardPercent;

    protected override double GetPrice(CurrencyType currency) => ParcelService.GetNewParcelPrice(currency);

    protected override ParcelInfo? Create(Price price)
    {
        var card = ParcelService.GenerateNewParcel(price, ignorePrice: false, null);
        News.EconomyChanged();
        return card;
    }

    /// <summary>Another crop starts at level 1 again, and the player should know.</summary>
    protected override void AskToUse(ParcelInfo card) => UI.PopupOf<UsePopup>().Open(GetFace(card), Field, () => UseNow(card));

    protected override void Use(ParcelInfo card)
    {
        ParcelService.UseParcel(card, _slot);
        ParcelService.SetSlotName(_slot);
        News.EconomyChanged();
    }

    protected override bool Sell(ParcelInfo card, float factor)
    {
        card.ParcelPurchasedAmount *= factor;
        if (!ParcelService.SellParcel(card)) return false;
        ParcelService.TriggerUpdateParcels();
        return true;
    }

    protected override void ReRender() => ParcelService.TriggerRerenderParcels(_slot);

    protected override Box BuildNext() => Kit.Portrait("Kind", Hue.Green, $"{ParcelService.GetNextKind().ParcelResourceIcon}");

    /// <summary>Whoever buys should know before what a change costs the field.</summary>
    protected override (string Title, string Text) DescribeNext()
    {
        var kind = ParcelService.GetNextKind();
        if (!IsAnyForSale)
        {
            return (ContentData.getLabelText("ParcelSelectView_Best"),
                ParcelService.GetKindsToCome().Any(IsBetter) ? ContentData.getLabelText("ParcelSelectView_Best_Lab") : "");
        }
        var (first, later) = Field.GetIncomeWith(kind.BestRoll);
        var now = Rate(Field.CashPerSecondTotal());
        return (ContentData.getLabelText($"Buy_{kind.ParcelResource}"),
            later == first ? ContentData.getLabelText("ParcelSelectView_New_First", now, Rate(first)) : ContentData.getLabelText("ParcelSelectView_New_Text", now, Rate(first), Rate(later)));
    }

    private static string Rate(double income) => ToolCollection.GetRateString(income);

    public static Box Build() => Build(new ParcelSelectView(), Hue.Green);
}
