namespace Brimvale;

/// <summary>Hires the manager of a field or of the collectors.</summary>
public sealed class PopupManager : LevelPopup
{
    private readonly Figure _figure = new("steward");
    private readonly LabelBox _text = Kit.Paragraph("Text", "", 36);
    private readonly PopupButtonConfirm _button;
    private CollectorManager? _collectorManager;

    private PopupManager() => _button = new PopupButtonConfirm { PriceOf = () => Price, Confirmed = Comfirm };

    private static double Price => DataService.data.managerPrice;

    public void Init(Parcel parcel) => (targetParcel, _collectorManager) = (parcel, null);

    public void Init(CollectorManager collectorManager) => (targetParcel, _collectorManager) = (null, collectorManager);

    public override void Open()
    {
        base.Open();
        _figure.Play("wave");
        _figure.Queue("idle");
        SetLabel();
    }

    public override void Comfirm()
    {
        if (!DataService.endlessMoney && ToolCollection.DoubleToBigInteger(Price) > DataService.data.bankBalance) return;
        DataService.Buy(Price);
        targetParcel.Live()?.ActivateManager();
        _collectorManager.Live()?.StartManager();
        SetLabel();
        News.Tell();
        Exit();
    }

    protected override void SetLabel()
    {
        priceLabel!.Text = ToolCollection.GetNumberString(Price);
        _text.Text = ContentData.getLabelText(targetParcel != null ? "PopupManager_Field" : "PopupManager_Collectors");
        _button.UpdateValues();
    }

    public static Box Build() => new PopupManager().BuildTree();

    private Box BuildTree()
    {
        var hire = Kit.PriceButton("Hire", ContentData.getLabelText("PopupManager_Hire"), "icons/coin", "", _button).MakeLarge();
        priceLabel = hire.Price;
        return Kit.Popup(this, ContentData.getLabelText("PopupManager_Title"),
            new Box("Stage", new Ground(Hue.Green), new SceneObject("Manager", _figure) { Position = new(0, 140), Scale = new(1.9f) }) { Height = 340 },
            _text,
            hire);
    }
}
