using SkiaSharp;

namespace Brimvale;

/// <summary>A sail that fills the screen while one kingdom is left and the next one made ready, and uncovers it then.</summary>
public sealed class Sail : Component
{
    private const float Seconds = 0.6f;

    private PrestigeConfig _kingdom = null!;
    private readonly Bar _bar = Kit.Bar("Bar", Hue.Orange).Sized(620, 60);

    private static Sail? Current
    {
        get => Device.Current.Sail;
        set => Device.Current.Sail = value;
    }

    public static bool IsSet => Current.Live() != null;

    /// <summary>Covers the screen and then calls back, unless somebody is under way already. Who has to stay after all takes it away again.</summary>
    public static void Set(PrestigeConfig kingdom, Action leave)
    {
        if (UI.isLocked) return;
        UI.isLocked = true;
        SoundFX.PlaySound("SetSail");
        var sail = new Sail { _kingdom = kingdom };
        var cloth = new Box("Cloth", new SailCloth(), new TouchArea(), sail,
            new Column("Content",
                new Box("Boat", new SceneObject("Ferry", new Figure("princess-ferry") { Size = 1.5f }) { Position = new(40, 150) }) { Size = new(600, 460) },
                Kit.Title("Name", PrestigeService.NameOf(kingdom), 84, TextAlign.Centre, Tone.Gold),
                Kit.Title("Text", ContentData.getLabelText(PrestigeService.GetNext() == kingdom ? "LoadingScreen_Text" : "StartPage_Loading"), 42, TextAlign.Centre),
                sail._bar)
            { Spacing = 18, Across = Across.Centre })
        { Anchor = Anchor.Fill };
        Runtime.Current.Scenes.Add(new Box("Sail", new Canvas(), cloth) { Order = Depth.Sail, SurvivesLoading = true }).ArrangeNow();
        Current = sail;
        cloth.Position = new Vector2(-cloth.Area.Width, 0);
        cloth.Move(Vector2.Zero, Seconds).With(Ease.OutCubic).Unscaled().Then(leave);
    }

    /// <summary>From 0 to 1, while the new kingdom is made ready.</summary>
    public static void ShowProgress(float way)
    {
        if (Current.Live() is { } sail) sail._bar.Value = way;
    }

    /// <summary>The kingdom behind it can be seen.</summary>
    public static void Hoist()
    {
        if (Current.Live() is not { } sail) return;
        Current = null;
        var cloth = (Box)sail.Object;
        if (GameDataService.PlayerData.KingdomId == sail._kingdom.WorldId) Welcome(sail._kingdom);
        cloth.Move(new Vector2(0, -cloth.Area.Height - 80), Seconds).With(Ease.InCubic).Unscaled().Then(() => cloth.Parent!.Destroy());
    }

    private static void Welcome(PrestigeConfig kingdom)
    {
        var text = ContentData.getLabelText(EventService.IsPlayingEvent ? "Sail_Joined" : "Sail_Arrived", PrestigeService.NameOf(kingdom));
        Alert.SetAlert(kingdom.CrownsReward > 0 && !GameDataService.PlayerData.HasCollectedNewPrestigeReward ? $"{text}\n{ContentData.getLabelText("Sail_Crowns", kingdom.CrownsReward)}" : text);
    }
}

public sealed partial class Device
{
    internal Sail? Sail;
}

/// <summary>Red and white canvas with seams and a rope along its lower edge.</summary>
internal sealed class SailCloth : Painted
{
    private const float Stripe = 180;

    protected override float Overhang => 14;

    protected override float Detail => 0.5f;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xfffff1ea) };
        canvas.DrawRect(SKRect.Inflate(area, 14, 14), paint);
        var first = area.MidX - MathF.Ceiling(area.Width / 2 / Stripe) * Stripe;
        for (var x = first - (((int)((area.MidX - first) / Stripe) % 2 == 0) ? Stripe / 2 : -Stripe / 2); x < area.Right + 14; x += 2 * Stripe)
        {
            paint.Color = new SKColor(0xffff7d88);
            canvas.DrawRect(x, area.Top - 14, Stripe, area.Height + 28, paint);
        }
        using var shade = SKShader.CreateRadialGradient(new SKPoint(area.MidX, area.MidY), MathF.Max(area.Width, area.Height) * 0.65f,
            [new SKColor(0x00330f4a), new SKColor(0x90330f4a)], [0.3f, 1], SKShaderTileMode.Clamp);
        paint.Shader = shade;
        paint.Color = SKColors.White;
        canvas.DrawRect(SKRect.Inflate(area, 14, 14), paint);
        paint.Shader = null;
        (paint.Color, paint.StrokeWidth) = (Tone.Outline, 22);
        canvas.DrawLine(area.Left - 14, area.Bottom + 3, area.Right + 14, area.Bottom + 3, paint);
        (paint.Color, paint.StrokeWidth) = (new SKColor(0xffd9a05b), 11);
        canvas.DrawLine(area.Left - 14, area.Bottom + 3, area.Right + 14, area.Bottom + 3, paint);
    }
}
