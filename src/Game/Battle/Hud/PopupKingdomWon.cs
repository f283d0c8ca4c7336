namespace Brimvale;

/// <summary>The last field is won: thanks the player, and tells what comes.</summary>
public sealed class PopupKingdomWon : Popup
{
    private const float AfterBoss = 1.5f;

    /// <summary>Once in each kingdom, after the first victory that brings no field. Who is busy elsewhere hears it after the next one.</summary>
    public static void Announce()
    {
        if (DataService.data.hasSeenOutro || !PrestigeService.LeadsOn) return;
        Obstacle.instance.Live()?.Delay(AfterBoss, () =>
        {
            if (!UI.IsGameFree) return;
            DataService.data.hasSeenOutro = true;
            UI.PopupOf<PopupKingdomWon>().Open();
        });
    }

    public static Box Build()
    {
        var popup = new PopupKingdomWon();
        return Kit.Popup(popup, ContentData.getLabelText("PopupKingdomWon_Title"),
            Kit.Stage("Picture", Hue.Gold, StartScene.Plant(KingdomTheme.Current.Folder + "castle", 0, 120, 0.66f), Kit.Actor("worker", -250, 0.9f, "cheer"), Kit.Actor("knight", 250, 0.9f), Kit.Actor("king", 0, 0.9f, "wave", 144)),
            Kit.Paragraph("Text", ContentData.getLabelText("PopupKingdomWon_Text"), 36),
            Kit.Button("Confirm", Hue.Green, ContentData.getLabelText("PopupKingdomWon_Confirm"), new ButtonCallback(popup.Exit) { StaysEnabled = true }).Sized(480));
    }
}
