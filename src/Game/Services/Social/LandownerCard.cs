namespace Brimvale;

/// <summary>The achievement of the second field, which the player's folder remembers through all his journeys.</summary>
internal sealed class LandownerCard
{
    private readonly Box _check = Kit.Icon("Check", "icons/check", 72);
    private readonly LabelBox _text = Kit.Text("Text", "", 30, color: Tone.Tan);
    private bool _isReached;

    public LandownerCard() => Root = Kit.ListRow("Landowner", Kit.Portrait("Picture", Hue.Orange, "icons/medal"),
        new Column("Texts", Kit.Text("Title", ContentData.getLabelText("Landowner_Title"), 44, color: Tone.Brown), _text) { Along = Along.Centre, Spacing = 8 },
        new Column("State", _check) { Along = Along.Centre });

    public Row Root { get; }

    private static bool HasSecondField => !PrestigeService.IsFirstPrestige || DataService.data.ParcelDataCollection.ParcelDatas.Count > 1;

    public async void Show()
    {
        var account = Account.Current;
        Root.Active = account.IsAuthenticated;
        Mark(_isReached || HasSecondField);
        if (account.State != FolderState.Saved) return;
        var reports = await account.GetScores(Controller.NativePluginsAdapterController.SecondField);
        if (Root.IsDestroyed) return;
        if (reports.Exists(report => report.Name == account.Profile.Name)) Mark(isReached: true);
        // Who built it before he signed in has earned it, too.
        else if (_isReached) Controls.BrimvalePlayer.GrantAchievement0_Unlockfield2();
    }

    private void Mark(bool isReached)
    {
        _isReached = _check.Active = isReached;
        _text.Text = ContentData.getLabelText(isReached ? "Landowner_Reached" : "Landowner_Open");
    }
}
