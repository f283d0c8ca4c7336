namespace Brimvale;

/// <summary>Lets the player send a report with the saved game, a few times for each save.</summary>
public sealed class BugReportRow : Component
{
    private const int Most = 6;

    private readonly ButtonCallback _button = new() { StaysEnabled = true };

    public static Row Build()
    {
        var row = new BugReportRow();
        row._button.callback = row.Send;
        return Kit.ListRow("BugReport", Kit.Portrait("Picture", Hue.Purple, "icons/bug"),
            SettingLayer.Texts("BugReport", Kit.Title("Title", ContentData.getLabelText("Settings_BugReport"), 44)),
            Kit.Button("Report", Hue.Orange, ContentData.getLabelText("Settings_Report"), row, row._button).Sized(280));
    }

    protected override void OnStarted()
    {
        if (DataService.HasData && GameDataService.PlayerData.AmountBugReports >= Most) _button.SetInactive();
    }

    private void Send()
    {
        var player = GameDataService.PlayerData;
        if (player.AmountBugReports >= Most) return;
        var isSent = BugReport.Send("UserReport", System.Text.Encoding.UTF8.GetBytes(RecordJson.Write(player)));
        if (isSent) player.AmountBugReports++;
        Alert.SetAlert(ContentData.getLabelText(isSent ? "Chest_Report_Send" : "Settings_Report_Failed"));
        if (player.AmountBugReports >= Most) _button.SetInactive();
    }
}
