namespace Brimvale;

/// <summary>A tier of the laboratory. Until it opens, a glimpse of its first items has to do.</summary>
public sealed class BoostResearchTierPanel : Component
{
    private const int Glimpse = 2;

    private readonly List<BoostResearchItemPanel> _rows = [];
    private BoostResearchTierConfig _tier = null!;
    private bool _isEpic;
    private bool _isUnlocked;

    public required BoostResearch Laboratory { get; init; }

    /// <summary>How near the tier is to its opening.</summary>
    public required Bar Progress { get; init; }

    /// <summary>A lock, and a tick once there is nothing left to research.</summary>
    public required Image Sign { get; init; }

    public required Box UnlockContainer { get; init; }

    public required LabelBox UnlockLabel { get; init; }

    private (int Done, int Needed) Clicks =>
        (BoostResearchService.GetAmountResearchDone(_isEpic), _isEpic ? _tier.MinUnlockAmountEpic : _tier.MinUnlockAmount);

    public void Refresh()
    {
        var wasUnlocked = _isUnlocked;
        Setup();
        if (_isUnlocked && !wasUnlocked) FirebaseManager.TierUnlocked(_tier.TierIndex);
        foreach (var row in _rows) row.Refresh();
    }

    public void CheckPurchaseState()
    {
        if (!_isUnlocked) return;
        foreach (var row in _rows) row.CheckPurchaseState();
    }

    private void Setup()
    {
        var (done, needed) = Clicks;
        _isUnlocked = done >= needed;
        Progress.Value = needed == 0 ? 1 : Math.Min(1, (float)done / needed);
        Progress.Text = $"{Math.Min(done, needed)} / {needed}";
        Progress.Active = needed > 0;
        Progress.Hue = _isUnlocked ? Hue.Green : Hue.Gold;
        Sign.Picture = !_isUnlocked ? "icons/lock" : _rows.TrueForAll(row => row.IsCompleted) ? "icons/check" : "";
        UnlockContainer.Active = !_isUnlocked;
        UnlockLabel.Text = ContentData.getLabelText("BoostResearch_TierLocked", needed - done);
        for (var i = 0; i < _rows.Count; i++) _rows[i].Active = _isUnlocked || i < Glimpse;
    }

    /// <summary>Nothing for a tier without items in that mode.</summary>
    public static BoostResearchTierPanel? Build(BoostResearch laboratory, BoostResearchTierConfig tier, bool isEpic)
    {
        var items = from item in BoostResearchService.GetAllResearch().ResearchConfigs
                    where !item.IsHidden
                    let own = item.Tiers.Find(own => own.TierIndex == tier.TierIndex && own.IsEpic == isEpic)
                    where own != null
                    select (item, own);
        if (!items.Any()) return null;
        var progress = Kit.Bar("Progress", Hue.Green);
        (progress.Width, progress.Height) = (330, 42);
        var sign = new Image("icons/check");
        var label = Kit.Title("Text", "", 36, color: Tone.Gold);
        var overlay = new Box("Lock", new Patch(new(0xe62b1a52), 24), new TouchArea(),
            Kit.DarkPanel("Message", Kit.Icon("Lock", "icons/lock", 76), label)) { Anchor = Anchor.Fill, Floats = true };
        var rows = new Column("Items") { Spacing = 0, Anchor = Anchor.FillTop };
        var panel = new BoostResearchTierPanel { Laboratory = laboratory, Progress = progress, Sign = sign, UnlockContainer = overlay, UnlockLabel = label, _tier = tier, _isEpic = isEpic };
        laboratory.Tiers.Add(new Column("Tier", new Image("interface/card"), panel,
            new Row("Head", new Strip(new(0xff7a55d6), new(0xff4c2f9c)), Kit.Title("Title", ContentData.getLabelText("BoostResearch_Tier", tier.TierIndex + 1), 38),
                new Box("Room") { Grow = 1 }, progress, new Box("Sign", sign) { Size = new(44) })
            { Height = 76, Padding = new Margin(32, 0, 24, 6), Spacing = 14 },
            new Box("Body", rows, overlay))
        { Padding = new Margin(10, 8, 10, 22), Spacing = 6 });
        foreach (var (item, own) in items) panel._rows.Add(BoostResearchItemPanel.Build(laboratory, rows, item, own, isEpic));
        panel.Setup();
        return panel;
    }
}
