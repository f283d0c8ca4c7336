namespace Brimvale;

public sealed partial class PopupChest
{
    public static Box Build()
    {
        var chest = new Figure("chest") { Size = 1.15f };
        var reward = new ChestReward { Anchor = Anchor.At(0.5f, 0.24f), Hold = new(0.5f) };
        var open = new ButtonCallback { StaysEnabled = true };
        var hint = Kit.Title("Hint", ContentData.getLabelText("PopupChest_Tap"), 60, TextAlign.Centre, Tone.Gold).At(Anchor.At(0.5f, 0.9f));
        var start = new Box("Open", open, hint) { Anchor = Anchor.Fill };
        var exit = Kit.Button("Collect", Hue.Green, ContentData.getLabelText("Button_collect"), new PopupButtonExit()).Sized(580).At(Anchor.At(0.5f, 0.9f));
        var particles = new Particles();
        var popup = new PopupChest { Chest = chest, Reward = reward, StartButton = start, ExitButton = exit, Particles = particles };
        open.callback = popup.OpenChest;
        return Kit.BarePopup(popup,
            new Box("Light", new Sunrays { Radius = 1250 }) { Anchor = Anchor.At(0.5f, 0.62f), Floats = true, Alpha = 0.45f },
            new Box("Ground", new SceneObject("Chest", chest)) { Anchor = Anchor.At(0.5f, 0.77f), Floats = true },
            Kit.Ribbon(ContentData.getLabelText("PopupChest_Title")).At(Anchor.At(0.5f, 0.12f)),
            new Row("Counters", CurrencyCounter.Build(CurrencyType.Gold), CurrencyCounter.Build(CurrencyType.Diamonds), CurrencyCounter.Build(CurrencyType.Crowns))
            { Anchor = Anchor.TopLeft, Margin = new Margin(18, 20, 0, 0), Spacing = 10, Scale = new(0.92f), Pivot = Vector2.Zero },
            reward, start, exit,
            new Box("Particles", particles) { Anchor = Anchor.Fill });
    }
}
