using SkiaSharp;

namespace Brimvale;

public sealed partial class PopupChest
{
    public static Box Build()
    {
        var chest = new Figure("chest") { Size = 1.06f };
        var reward = new ChestReward { Anchor = Anchor.At(0.5f, 0.24f), Hold = new(0.5f) };
        var open = new ButtonCallback { StaysEnabled = true };
        var hint = Kit.Title("Hint", ContentData.getLabelText("PopupChest_Tap"), 60, TextAlign.Centre, Tone.Gold).At(Anchor.At(0.5f, 0.9f));
        var start = new Box("Open", open, hint) { Anchor = Anchor.Fill };
        var exit = Kit.Button("Collect", Hue.Green, ContentData.getLabelText("Button_collect"), new PopupButtonExit()).Sized(580, 140).At(Anchor.At(0.5f, 0.9f));
        exit.Label.Label.Size = 54;
        var (particles, glints) = (new Particles(), new Particles { UsesRealTime = true });
        var popup = new PopupChest { Chest = chest, Reward = reward, StartButton = start, ExitButton = exit, Particles = particles };
        open.callback = popup.OpenChest;
        return Kit.BarePopup(popup,
            new Box("Warmth", new Warmth()) { Anchor = Anchor.Fill },
            new Box("Light", new Sunrays { Radius = 1250 }) { Anchor = Anchor.At(0.5f, 0.62f), Floats = true, Alpha = 0.45f },
            new Box("Ground",
                StartScene.Plant("gold-pile", -330, 6, 1.5f), StartScene.Plant("gold-pile", 330, 6, 1.5f),
                new SceneObject("Chest", chest),
                new SceneObject("Glints", glints, new Glinting(glints, 0.4f, new(-380, -40), new(210, -250), new(-230, -330), new(340, -60), new(-250, -90), new(90, -370), new(270, -420))))
            { Anchor = Anchor.At(0.5f, 0.77f), Floats = true },
            Kit.Ribbon(ContentData.getLabelText("PopupChest_Title")).At(Anchor.At(0.5f, 0.12f)),
            new Row("Counters", CurrencyCounter.Build(CurrencyType.Gold), CurrencyCounter.Build(CurrencyType.Diamonds), CurrencyCounter.Build(CurrencyType.Crowns))
            { Anchor = Anchor.TopLeft, Margin = new Margin(18, 20, 0, 0), Spacing = 10, Scale = new(0.92f), Pivot = Vector2.Zero },
            reward, start, exit,
            new Box("Particles", particles) { Anchor = Anchor.Fill });
    }

    /// <summary>Golden light around the chest, night where it ends.</summary>
    private sealed class Warmth : Painted
    {
        protected override float Detail => 0.1f;

        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            using var light = SKShader.CreateRadialGradient(new SKPoint(area.MidX, area.Top + 0.6f * area.Height), 0.62f * area.Height,
                [new SKColor(0xa0b5722a), new SKColor(0xa8331a52), new SKColor(0xb4120836)], [0, 0.6f, 1], SKShaderTileMode.Clamp);
            using var paint = new SKPaint { Shader = light };
            canvas.DrawRect(area, paint);
        }
    }
}
