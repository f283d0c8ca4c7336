namespace Brimvale;

/// <summary>What is to be done, and how far it is, on a card.</summary>
public static class TaskRow
{
    public static Row Build(AchievementsTaskConfig task, double value, double target)
    {
        var progress = Kit.Bar("Progress", Hue.Gold);
        progress.Value = (float)Math.Clamp(value / target, 0, 1);
        progress.Text = $"{ToolCollection.GetNumberString(Math.Min(value, target))} / {ToolCollection.GetNumberString(target)}";
        var title = Kit.Title("Title", ContentData.getLabelText(task.TitleLabelKey, ToolCollection.GetNumberString(target)), 38);
        return Kit.ListRow(task.Name, Kit.Portrait("Picture", Hue.Blue, $"{task.Icon}"), new Column("Texts", title, progress) { Spacing = 12 });
    }
}
