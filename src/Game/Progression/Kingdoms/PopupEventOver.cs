namespace Brimvale;

/// <summary>The festival that the player is at has ended: the only way leads home, with all that is his.</summary>
public sealed class PopupEventOver : Popup
{
    private static void SailHome()
    {
        var home = PrestigeService.GetHome();
        UI.OpenLoadingScreen(home, () => PrestigeService.EnterPrestige(home.WorldId));
    }

    public static Box Build() => Kit.BarePopup(new PopupEventOver(),
        Kit.Panel("Panel", PrestigeService.NameOf(PrestigeService.GetCurrent()), close: null,
            new Box("Home", new Ground(Hue.Blue), Kit.Sunlight(420),
                new Box("Picture", new Image(KingdomTheme.Of(PrestigeService.GetHome()).Island), new Bobbing(5, 3)) { Anchor = Anchor.Fill, Margin = 34 }) { Height = 420 },
            Kit.Paragraph("Text", ContentData.getLabelText("Event_Over"), 40),
            Kit.Button("Home", Hue.Green, ContentData.getLabelText("Map_Return"), new ButtonCallback(SailHome) { StaysEnabled = true }, new ShineControl(), Kit.Icon("Boat", "world/sail-boat", 92)).Sized(620, 144)));
}
