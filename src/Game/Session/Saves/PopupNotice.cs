namespace Brimvale;

/// <summary>Tells the player what happened to a save.</summary>
public sealed class PopupNotice : Popup
{
    public required LabelBox Text { get; init; }

    /// <summary>The next notice, as soon as nothing covers the game.</summary>
    public static void OpenNext()
    {
        if (UI.HasLoadedCompletely && UI.IsGameFree && PlayerNotices.Take() is { } notice) UI.PopupOf<PopupNotice>().Open(notice);
    }

    public void Open(string notice)
    {
        Text.Text = notice;
        Open();
    }

    public static Box Build()
    {
        var text = Kit.Paragraph("Text", "", 38);
        var popup = new PopupNotice { Text = text };
        return Kit.Popup(popup, ContentData.getLabelText("Save_Title"), Kit.Stage("Picture", Hue.Blue, StartScene.Plant(KingdomTheme.Current.Folder + "castle", 0, 130, 0.66f), Kit.Actor("king", 0, 0.7f, "talk", 144)), text,
            Kit.Button("Confirm", Hue.Green, ContentData.getLabelText("Save_Confirm"), new ButtonCallback(popup.Exit) { StaysEnabled = true }).Sized(480));
    }
}
