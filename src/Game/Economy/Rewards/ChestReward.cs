namespace Brimvale;

/// <summary>What comes out of a chest: an amount, or a thing with its name.</summary>
public sealed class ChestReward : Column
{
    private const float AmountSize = 150;
    private const float NameSize = 64;

    private readonly Image _picture = new("icons/coin");
    private readonly Box _frame;
    private readonly LabelBox _text = Kit.Title("Amount", "", AmountSize, TextAlign.Centre, Tone.Gold);
    private readonly LabelBox _details = Kit.Title("Details", "", 42, TextAlign.Centre);

    public ChestReward() : base("Reward")
    {
        _frame = new Box("Picture", _picture);
        Across = Across.Centre;
        Add(new Row("Money", _frame, _text) { Spacing = 26, Along = Along.Centre });
        Add(_details);
    }

    public void ShowMoney(Price price) => Show(price.Type.Icon(), 170, ToolCollection.GetNumberString(price.Amount), AmountSize, "");

    public void ShowItem(string itemId)
    {
        if (itemId.Equals("SkelettKey", StringComparison.OrdinalIgnoreCase))
        {
            var kingdom = PrestigeService.GetNext() ?? PrestigeService.GetCurrent();
            Show($"{kingdom.UnlockKey}", 260, ContentData.getLabelText("Chest_Key"), NameSize, ContentData.getLabelText("Chest_Key_Text"));
        }
        else if (BoosterService.GetBoosterByProductId(itemId) is { } booster)
            Show($"{booster.Icon}", 260, ProductTexts.Title(itemId), NameSize, ProductTexts.TimeOf(booster));
        else
        {
            var picture = $"{ShopPlayerDataService.GetBuyableItemConfig(itemId)?.Icon}";
            Show(picture.Length > 0 ? picture : "icons/gift", 260, ContentData.getLabelText($"Product_{itemId}"), NameSize, "");
        }
    }

    private void Show(string picture, float size, string text, float textSize, string details)
    {
        _picture.Picture = picture;
        _frame.Size = new(size);
        _text.Text = text;
        _text.Label.Size = textSize;
        _details.Text = details;
        _details.Active = details.Length > 0;
    }
}
