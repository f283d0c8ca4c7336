namespace Brimvale;

/// <summary>Lets the player send a report with the saved game, a few times for each save.</summary>
public sealed class BugReportRow : Component
{
    private readonly ButtonCallback _button = new() { StaysEnabled = true };

    public static Row Build()
    {
        var row = new BugReportRow();
        row._button.callback = row.Send;
        return Kit.ListRow("BugReport", Kit.Portrait("Picture", Hue.Purple, "icons/bug"),
            SettingLayer.Texts("BugReport", Kit.Title("Title", ContentData.getLabelText("Settings_BugReport"), 44)),
            Kit.Button("Report", Hue.Orange, ContentData.getLabelText("Settings_Report"), row, row._button).Sized(280));
    }

    protected override void OnStarted() => Show();

    private void Show()
    {
        if (!BugReport.CanPlayerSend) _button.SetInactive();
    }

    private void Send()
    {
        BugReport.SendByPlayer("");
        Show();
    }
}
