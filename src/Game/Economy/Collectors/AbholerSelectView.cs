namespace Brimvale;

/// <summary>Chooses who carries the gold.</summary>
public sealed class AbholerSelectView : CardLayer<AbholerInfo>
{
    protected override string ReportName => "Collector";

    public void Boot()
    {
        DataService.data.CollectorUpgradeOpened = true;
        AbholerService.PatchAbholer();
        AbholerService.OnAbholersUpdated += Refresh;
        Begin(ContentData.getLabelText("AbholerSelectView_Headline"));
    }

    public override void DeleteLayer()
    {
        AbholerService.OnAbholersUpdated -= Refresh;
        base.DeleteLayer();
    }

    protected override IEnumerable<AbholerInfo> GetCards() =>
        AbholerService.GetDefaultAbholer() is { } free ? AbholerService.GetAll().Prepend(free) : AbholerService.GetAll();

    protected override CardFace GetFace(AbholerInfo card)
    {
        var definition = AbholerService.GetAbholerDefinition(card.AbholerDefinitionID)!;
        var part = CardTalent.PartOfCapacity(card.CapacityBoost, definition.MaxCapa);
        return new(ContentData.getLabelText(definition.HeadlineKey), () => Portrait(definition),
            [new("icons/gold-sack", ContentData.getLabelText("AbholerSelectEffect_Capacity"), card.CapacityBoost, part)])
        {
            IsUsed = card.IsUsed || (!card.IsPurchasedByPlayer && !AbholerService.HasAnyAbholer()), IsBought = card.IsPurchasedByPlayer, Paid = card.Price,
        };
    }

    protected override IEnumerable<Candidate> GetCandidates() =>
        GameDataService.GameConfig.AbholerDefinitionCollection.AbholerDefinitions.Where(kind => kind.IsForSale).Select(kind => new Candidate(
            ContentData.getLabelText(kind.HeadlineKey), () => Portrait(kind),
            [new("icons/gold-sack", ContentData.getLabelText("AbholerSelectEffect_Capacity"), kind.MaxCapa, 1)]));

    protected override double GetPrice(CurrencyType currency) => AbholerService.GetNewAbholerPrice(currency);

    protected override AbholerInfo? Create(Price price) => AbholerService.GenerateNewAbholer(price, ignorePrice: false, null);

    protected override void Use(AbholerInfo card) => AbholerService.UseAbholer(card);

    protected override bool Sell(AbholerInfo card, float factor)
    {
        card.PurchasedAmount *= factor;
        if (!AbholerService.SellAbholer(card)) return false;
        AbholerService.TriggerUpdateAbholer();
        return true;
    }

    protected override void ReRender() { }

    protected override bool IsAnyForSale => AbholerService.IsAnyForSale;

    protected override Box BuildNext() => CardPortraits.OfStranger("characters/collector-empty");

    protected override (string Title, string Text) DescribeNext() =>
        (ContentData.getLabelText("AbholerSelectView_New"), ContentData.getLabelText(IsAnyForSale ? "AbholerSelectView_New_Text" : "AbholerSelectView_Best"));

    private static Box Portrait(AbholerDefinitionConfig definition) =>
        CardPortraits.Of("collector", definition.SlotID + "-full", GameDataService.GameConfig.AbholerDefinitionCollection.AbholerDefinitions.IndexOf(definition), 1.5f, 112);

    public static Box Build() => Build(new AbholerSelectView(), Hue.Blue);
}
