namespace Brimvale;

/// <summary>Offers levels of a knight for a film, free to whoever bought the game without films, and hands over what a film has earned.</summary>
public sealed class PopupAdConfirm : Popup
{
    private IAdConfirmCallback? _callbacks;
    private string _context = "";

    public required Button Offer { get; init; }

    public required Box Gift { get; init; }

    public required Image Picture { get; init; }

    public required LabelBox LevelUpsLabel { get; init; }

    public required LabelBox Text { get; init; }

    public required PopupAdButton AdButton { get; init; }

    /// <summary>It is the player's.</summary>
    public bool HasCollected { get; private set; }

    /// <summary>Levels for a film.</summary>
    public void Open(IAdRitterConfirmCallback offer)
    {
        Begin(offer, KnightLooks.PictureOf(offer.RitterId), offer.AmountLevels, "PopupAdConfirm_Levels");
        _context = offer.Context;
        PopupAdButton.Show(Offer, "PopupAdConfirm_Watch");
        AdButton.Boot();
        FirebaseManager.SetCustomEvent("Knights_FreeUpgrade_Popup_Open");
    }

    /// <summary>Diamonds for a film that was watched elsewhere.</summary>
    public void OpenCollectPage(IAdConfirmCallback callbacks)
    {
        Begin(callbacks, "icons/diamonds-few", callbacks.Amount, "PopupAdConfirm_Diamonds");
        ShowGift();
        FirebaseManager.SetCustomEvent("ADPopup_Open");
    }

    public override void Comfirm() => IronSourceADsService.StartAd(this, IronSourceADsService.DefaultPlacement, _context);

    public override void OnVideoComplete(bool videoComplete)
    {
        if (!videoComplete || !Active) return;
        if (_callbacks is IAdRitterConfirmCallback offer) Text.Text = ContentData.getLabelText("PopupAdConfirm_Earned", offer.AmountLevels);
        ShowGift();
    }

    public override void Exit()
    {
        base.Exit();
        if (Active) return;
        UI.ShowBattleProgressBar();
        var callbacks = _callbacks;
        _callbacks = null;
        if (HasCollected) callbacks?.OnTaken();
        else callbacks?.OnAborted();
    }

    public static Box Build()
    {
        var image = new Image("icons/gift");
        var levels = Kit.Title("Amount", "", 90, color: Tone.Gold);
        var picture = Kit.Stage("Portrait", Hue.Orange,
            new Row("Gift", new Box("Picture", image) { Size = new(240) }, levels) { Anchor = Anchor.Fill, Along = Along.Centre, Across = Across.Centre, Spacing = 30 });
        var text = Kit.Paragraph("Text", "", 36);
        var film = new PopupAdButton();
        var collect = new ButtonCallback { StaysEnabled = true };
        var offer = Kit.Button("Film", Hue.Green, "", Kit.Icon("Icon", "icons/video", 64), film).Sized(600);
        var gift = Kit.Button("Take", Hue.Green, ContentData.getLabelText("PopupAdConfirm_Take"), collect).Sized(600);
        var popup = new PopupAdConfirm
        {
            Offer = offer, Gift = gift, Picture = image, LevelUpsLabel = levels, Text = text, AdButton = film,
        };
        collect.callback = popup.Exit;
        return Kit.Popup(popup, ContentData.getLabelText("PopupAdConfirm_Title"), picture, text, offer, gift);
    }

    private void Begin(IAdConfirmCallback callbacks, string picture, int amount, string text)
    {
        HasCollected = false;
        _callbacks = callbacks;
        Open();
        buttonExit!.Active = true;
        Picture.Picture = picture;
        LevelUpsLabel.Text = $"+{amount}";
        Text.Text = ContentData.getLabelText(text, amount);
        Offer.Active = true;
        Gift.Active = false;
    }

    /// <summary>What is earned is the player's at once, even if he closes the game now.</summary>
    private void ShowGift()
    {
        HasCollected = true;
        _callbacks?.OnConfirmed();
        buttonExit!.Active = false;
        Offer.Active = false;
        Gift.Active = true;
        FirebaseManager.SetCustomEvent("Knights_FreeUpgrade_Adcomplete");
    }
}
