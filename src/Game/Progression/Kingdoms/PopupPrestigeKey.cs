namespace Brimvale;

/// <summary>The key to the next kingdom is won.</summary>
public sealed class PopupPrestigeKey : Popup
{
    public required Image KeyPicture { get; init; }

    public required Box Key { get; init; }

    public required Particles Particles { get; init; }

    public override void Open()
    {
        base.Open();
        KeyPicture.Picture = $"{(PrestigeService.GetNext() ?? PrestigeService.GetCurrent()).UnlockKey}";
        FirebaseManager.OnPopupOpen(nameof(PopupPrestigeKey));
        SoundFX.PlaySound("KeyWon");
        Particles.LevelUp(Particles.PlaceOf(Key), 1.5f);
    }

    private void Collect()
    {
        PrestigeService.UnlockNextPrestigeWithKey();
        if (UI.instance.Live() is { mapButton: { IsActive: true } map }) CoinBlast.Send(KeyPicture.Picture, Key, map);
        Exit();
    }

    public static Box Build()
    {
        var picture = new Image("");
        var key = Kit.Stage("Key", Hue.Pink, new Box("Picture", picture, new Bobbing(8, 3)) { Anchor = Anchor.Fill, Margin = 40 });
        key.Height = 420;
        var popup = new PopupPrestigeKey { KeyPicture = picture, Key = key, Particles = new Particles { UsesRealTime = true } };
        return Kit.BarePopup(popup,
            Kit.Panel("Panel", ContentData.getLabelText("PopupPrestigeKey_Title"), close: null,
                key,
                Kit.Paragraph("Text", ContentData.getLabelText("PopupPrestigeKey_Text"), 40),
                Kit.Button("Collect", Hue.Green, ContentData.getLabelText("PopupPrestigeKey_Collect"), new ButtonCallback(popup.Collect), new ShineControl()).Sized(520)),
            new Box("Particles", popup.Particles));
    }
}
