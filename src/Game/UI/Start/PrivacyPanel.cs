namespace Brimvale;

/// <summary>Asks once whether the player agrees to what the game keeps.</summary>
public sealed class PrivacyPanel : Component
{
    private static Uri? Page => Runtime.Current.Services.Get<ServiceAddresses>().PrivacyPage;

    public void Show()
    {
        Active = true;
        Object.Scale = new Vector2(0.8f);
        Object.Resize(1, 0.3f).With(Ease.OutBack);
    }

    public void Confirm()
    {
        Preferences.Set(StartPage.AcceptPrivacy, 1);
        GameSettings.data.acceptPrivacy = true;
        GameSettings.SaveData();
        StartPage.Current.Live()?.StartLoadGame();
        Active = false;
    }

    private static async void OpenPrivacy(LabelBox address)
    {
        if (Page is not { } page || await Runtime.Current.Services.Get<Browser>().Open(page) || address.IsDestroyed) return;
        // Where no browser answers the player can still read where to look.
        (address.Label.Text, address.Active) = (page.ToString(), true);
    }

    public static Box Build(PrivacyPanel panel)
    {
        var address = Kit.Paragraph("Address", "", 30);
        address.Active = false;
        var box = Kit.Panel("PrivacyPanel", ContentData.getLabelText("Privacy_Title"), null,
            Kit.Portrait("Picture", Hue.Blue, "icons/heart"),
            Kit.Paragraph("Text", ContentData.getLabelText("Privacy_Text"), 36),
            address,
            new Row("Buttons", Button("Link", Hue.Blue, () => OpenPrivacy(address), 300), Button("Confirm", Hue.Green, panel.Confirm, 460)) { Along = Along.Centre, Spacing = 24 });
        if (Page == null) box.Find("Content/Buttons/Link")!.Active = false;
        box.Add(panel);
        box.Active = false;
        return box;
    }

    private static Button Button(string name, Hue hue, Action click, float width)
    {
        var touch = new TouchArea();
        touch.Clicked += click;
        return Kit.Button(name, hue, ContentData.getLabelText("Privacy_" + name), touch).Sized(width);
    }
}
