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
        return Kit.PicturePopup(popup, Hue.Gold, "characters/king",
            Kit.Button("Confirm", Hue.Green, ContentData.getLabelText("PopupKingdomWon_Confirm"), new ButtonCallback(popup.Exit) { StaysEnabled = true }).Sized(480));
    }
}
