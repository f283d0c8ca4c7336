namespace Brimvale;

/// <summary>Lets the main screen's boost button show how long the mega booster still runs.</summary>
public sealed class ButtonGlobalBooster(Box timer) : Component
{
    protected override void OnFrame() => timer.Active = DataService.HasData && BoosterManager.Rest > TimeSpan.Zero;

    public static void AddTo(Box button)
    {
        var timer = Kit.Bar("Timer", Hue.Gold, new BoosterTimer()).At(Anchor.FillBottom, new Margin(8, 0, 8, -6));
        (timer.Height, timer.Active) = (44, false);
        button.Add(timer);
        button.Add(new ButtonGlobalBooster(timer));
    }
}
