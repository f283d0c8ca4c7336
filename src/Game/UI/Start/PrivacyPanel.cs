namespace Brimvale;

/// <summary>Asks once whether the player agrees to what the game keeps.</summary>
public sealed class PrivacyPanel : Component
{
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

    public static Box Build(PrivacyPanel panel)
    {
        var confirm = new TouchArea();
        confirm.Clicked += panel.Confirm;
        var button = Kit.Button("Confirm", Hue.Green, ContentData.getLabelText("Privacy_Confirm"), confirm);
        button.Width = 560;
        var box = Kit.Panel("PrivacyPanel", ContentData.getLabelText("Privacy_Title"), null,
            Kit.Portrait("Picture", Hue.Blue, "icons/heart"),
            Kit.Paragraph("Text", ContentData.getLabelText("Privacy_Text"), 36),
            new Row("Buttons", button) { Along = Along.Centre });
        box.Add(panel);
        box.Active = false;
        return box;
    }
}
