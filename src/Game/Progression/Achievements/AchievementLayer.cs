namespace Brimvale;

/// <summary>Above the awards of this kingdom, below the tasks that go on through all of them.</summary>
public sealed class AchievementLayer : LayerBase
{
    private const string Key = "SkelettKey";
    private const float FootHeight = 270;

    private readonly Counter _progress = Kit.Counter("Slots", "icons/medal");
    private readonly Particles _particles = new() { UsesRealTime = true };

    public required List<AchievementPanel> Panels { get; init; }

    public required AchievementTasks Tasks { get; init; }

    public override void DeleteLayer()
    {
        AchievementService.SetLastSessionCheck();
        base.DeleteLayer();
    }

    protected override void OnStarted()
    {
        FirebaseManager.SetCustomEvent("AchievementsOpen");
        Celebrate();
        ShowFinalDone();
        StartRoutine(Follow());
    }

    /// <summary>Gold comes in, orks fall and midnight strikes while the player looks.</summary>
    private IEnumerator<Wait> Follow()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            AchievementService.CountTime();
            Tasks.Refresh();
            Panels.ForEach(panel => panel.Refresh());
            ShowProgress();
            Celebrate();
        }
    }

    private void ShowProgress()
    {
        var (complete, all) = AchievementService.CalcSlotProgress();
        _progress.Text = $"{complete} | {all}";
    }

    private void Celebrate()
    {
        if (Panels.FindAll(panel => panel.Celebrate(_particles)).Count > 0) SoundFX.PlaySound("SupercashBlast");
    }

    internal void OnClaimed(AchievementPanel panel)
    {
        SoundFX.PlaySound("AwardSolved");
        _particles.LevelUp(_particles.PlaceOf(panel.Object), 1.4f);
        Purchase.ShowWhereBoostersWait();
        ShowFinalDone();
    }

    /// <summary>Who earns as much as the next kingdom asks for has its key coming to him.</summary>
    private static void ShowFinalDone()
    {
        if (!PrestigeService.LeadsOn || PrestigeService.HasKeyForNextPrestige() || !AchievementService.HasClaimedIdleCash()) return;
        FirebaseManager.SetCustomEvent("AchievementsNextPrestigeKey");
        UI.OpenChestPopup(Key, null, ChestSkin.epic);
    }

    public static Box Build()
    {
        AchievementService.CountTime();
        var (panels, tasks) = (new List<AchievementPanel>(), new AchievementTasks());
        var layer = new AchievementLayer { Panels = panels, Tasks = tasks };
        var awards = new Grid("Awards") { Columns = 2, Spacing = new(12, 10) };
        foreach (var award in GameDataService.GameConfig.AchievementsCollection.Achievements)
        {
            var panel = new AchievementPanel(layer, award);
            panels.Add(panel);
            awards.Add(panel.Build());
        }
        layer.ShowProgress();
        var screen = Kit.Layer(layer, ContentData.getLabelText("AchievementLayer_Title"), Hue.Red, awards, tasks.Build());
        screen.Head.Add(layer._progress);
        screen.AddFoot(FootHeight, tasks.BuildDetails());
        screen.Add(new Box("Particles", layer._particles) { Anchor = Anchor.Fill });
        tasks.Scroll = screen.Scroll;
        tasks.SelectFirst();
        return screen;
    }
}
