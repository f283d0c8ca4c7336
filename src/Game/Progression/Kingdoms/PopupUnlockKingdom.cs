namespace Brimvale;

/// <summary>How far it is to the next kingdom's key. Who earns enough takes it here.</summary>
public sealed class PopupUnlockKingdom : Popup
{
    private PrestigeConfig _kingdom = null!;
    private double _way;

    public required Image KeyPicture { get; init; }

    public required LabelBox KeyName { get; init; }

    public required ValueTile Now { get; init; }

    public required ValueTile Need { get; init; }

    public required Bar ProgressBar { get; init; }

    public required ButtonCallback ClaimButton { get; init; }

    public void Boot(int worldId)
    {
        _kingdom = PrestigeService.GetPrestige(worldId)!;
        KeyPicture.Picture = $"{_kingdom.UnlockKey}";
        KeyName.Text = ContentData.getLabelText(_kingdom.KeyNameLocaKey);
        ClaimButton.callback = Claim;
        ShowWay();
    }

    /// <summary>The kingdom goes on earning behind the popup.</summary>
    protected override void OnFrame()
    {
        if (PrestigeService.GetKeyProgress() != _way) ShowWay();
    }

    private void ShowWay()
    {
        _way = PrestigeService.GetKeyProgress();
        Now.Value.Text = UI.IncomeText(DataService.data.simlpeIdleCashMax);
        Need.Value.Text = UI.IncomeText(_kingdom.NeededIdleCash);
        ProgressBar.Value = (float)_way;
        ProgressBar.Text = ToolCollection.GetPercentString((int)(100 * _way));
        if (_way >= 1) ClaimButton.SetActive();
        else ClaimButton.SetInactive();
    }

    private void Claim()
    {
        if (PrestigeService.HasKeyForNextPrestige()) return;
        FirebaseManager.SetCustomEvent("UnlockNextKingdomPrestigeKey");
        Exit();
        UI.OpenChestPopup("SkelettKey", () =>
        {
            UI.Layer<Map>()?.Boot();
            UI.OpenPrestigePopupPopup(_kingdom.WorldId);
        }, ChestSkin.epic);
    }

    public static Box Build()
    {
        var (picture, claim) = (new Image(""), new ButtonCallback());
        var popup = new PopupUnlockKingdom
        {
            KeyPicture = picture,
            KeyName = Kit.Text("KeyName", "", 50, TextAlign.Centre),
            Now = Kit.ValueTile("Now", "icons/coin", ContentData.getLabelText("PopupUnlockKingdom_Now")),
            Need = Kit.ValueTile("Need", "icons/coin", ContentData.getLabelText("PopupUnlockKingdom_Need")),
            ProgressBar = Kit.Bar("Way", Hue.Gold),
            ClaimButton = claim,
        };
        return Kit.Popup(popup, ContentData.getLabelText("PopupUnlockKingdom_Title"),
            Kit.Stage("Key", Hue.Pink, new Box("Picture", picture, new Bobbing(8, 3)) { Anchor = Anchor.Fill, Margin = 40 }),
            popup.KeyName,
            new Row("Values", popup.Now.Growing(), popup.Need.Growing()) { Spacing = 20 },
            popup.ProgressBar,
            Kit.Button("Claim", Hue.Green, ContentData.getLabelText("PopupUnlockKingdom_Claim"), claim).Sized(560));
    }
}
