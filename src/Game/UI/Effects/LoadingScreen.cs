/*
 * Lays a purple wall with crown, title and bar over the game, and hides it again by itself. Build
 * makes it inactive; Open starts the bar from zero, lets a timed motion feed SetProgess, and
 * switches the screen off when that motion ends. The bar follows the clock, not any real loading
 * work.
 */
namespace Brimvale;

/// <summary>Covers the change of worlds for a second.</summary>
public sealed class LoadingScreen : Component
{
    private const float Seconds = 1;

    public required Bar Bar { get; init; }

    /// <summary>From 0 to 100.</summary>
    public void SetProgess(float percent)
    {
        // The bar counts from 0 to 1, the text in percent: 25 gives a value of 0.25.
        Bar.Value = percent / 100;
        Bar.Text = ToolCollection.GetPercentString(percent);
    }

    public void Open()
    {
        SetProgess(0);
        // Ends a run that is still going, so that two don't move the same bar.
        Motion.Cancel(Object);
        Object.Value(0, 100, Seconds, SetProgess).Then(() => Active = false);
        Active = true;
    }

    public static Box Build()
    {
        var bar = Kit.Bar("Bar", Hue.Orange).Sized(700, 70);
        return new Box("LoadingScreen", new Canvas(), new Wall(Hue.Purple), new TouchArea(),
            new Column("Content",
                Kit.Icon("Picture", "icons/crown", 220),
                Kit.Title("Text", ContentData.getLabelText("LoadingScreen_Text"), 50, TextAlign.Centre, Tone.Gold),
                bar)
            { Spacing = 40, Across = Across.Centre },
            new LoadingScreen { Bar = bar })
        { Order = Depth.Loading, Active = false };
    }
}
