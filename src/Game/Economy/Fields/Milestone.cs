using System.Globalization;

namespace Brimvale;

/// <summary>The way to the next milestone, where a diamond waits.</summary>
public sealed class Milestone : Row
{
    private readonly LabelBox _level = Kit.LevelSign("Level");
    private readonly LabelBox _next = Kit.Text("Next", "", 32);
    private readonly Bar _bar;

    public Milestone(LevelProgressBar progress) : base("Milestone")
    {
        Spacing = 16;
        _bar = Kit.Bar("Progress", Hue.Orange, progress, new Particles { UsesRealTime = true });
        progress.BonusContainer = new Box("Bonus", new Image("interface/slot"), Kit.Icon("Diamond", "icons/diamond", 52)) { Size = new(88) };
        progress.Badge = _level;
        Add(_level);
        Add(new Column("Texts", _next, _bar) { Grow = 1, Spacing = 4 });
        Add(progress.BonusContainer);
    }

    /// <param name="levelCount">One more than the level that players know.</param>
    /// <param name="next">The milestone.</param>
    /// <param name="offered">Levels that can be bought now.</param>
    /// <param name="isBought">The level was raised just now.</param>
    public void Show(int levelCount, int next, int offered, bool isBought)
    {
        _level.Label.SetNumber(levelCount - 1, static level => Text("Level", (int)Math.Round(level)), isBought);
        _next.Text = Text("Next", next);
        _bar.Text = offered > 0 ? Text(offered == 1 ? "OneLevel" : "Levels", offered) : "";
    }

    private static string Text(string id, int value) => ContentData.getLabelText("Milestone_" + id, value.ToString(CultureInfo.InvariantCulture));
}
