namespace Brimvale;

/// <summary>Lets the main screen's boost button show how long the mega booster still runs.</summary>
public sealed class ButtonGlobalBooster(Box timer, SceneObject text) : Component
{
    protected override void OnFrame()
    {
        timer.Active = DataService.HasData && BoosterManager.Rest > TimeSpan.Zero;
        text.Active = !timer.Active;
    }

    public static void AddTo(Box button)
    {
        var timer = Kit.Bar("Timer", Hue.Gold, new BoosterTimer()).At(Anchor.FillBottom, new Margin(10, 0, 10, 24));
        (timer.Height, timer.Active) = (52, false);
        button.Add(timer);
        button.Add(new ButtonGlobalBooster(timer, button.Find("Text")!));
    }
}
