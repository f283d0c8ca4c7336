namespace Brimvale;

/// <summary>Asks once more before the whole journey begins again.</summary>
public sealed class PopupStartAnew : Popup
{
    public static void Ask()
    {
        if (UI.instance.Live() != null && PrestigeService.IsLastWorld()) UI.PopupOf<PopupStartAnew>().Open();
    }

    public override void Comfirm() => UI.OpenLoadingScreen(PrestigeService.GetPrestige(0)!, PrestigeService.GoFirstWorld);

    public static Box Build()
    {
        var popup = new PopupStartAnew();
        return Kit.Popup(popup, ContentData.getLabelText("Outro_Anew"),
            Kit.Stage("Picture", Hue.Blue, Kit.Thing("world/island-meadow", 0, 10, 1.1f), Kit.Thing("world/sail-boat", 290, 80)),
            Kit.Paragraph("Text", ContentData.getLabelText("Outro_Anew_Ask"), 40),
            Kit.Button("Confirm", Hue.Green, ContentData.getLabelText("Outro_Anew_Yes"), new ButtonCallback(popup.Comfirm)).Sized(520));
    }
}
