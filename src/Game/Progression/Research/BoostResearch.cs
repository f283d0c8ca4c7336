namespace Brimvale;

/// <summary>The laboratory: research is bought click by click, tier by tier. What is epic outlives the kingdom.</summary>
public sealed class BoostResearch : LayerBase
{
    private const float TabWidth = 290;

    private readonly List<BoostResearchTierPanel> _tiers = [];

    public required Column Tiers { get; init; }

    public required Tab Normal { get; init; }

    public required Tab Epic { get; init; }

    /// <summary>An epic research can be paid.</summary>
    public required Box ExclamationMarkEpic { get; init; }

    public required Box EpicSubline { get; init; }

    public bool IsEpicMode { get; private set; }

    public void Boot()
    {
        BoostResearchService.InvalidateCache();
        Show(false);
        StartRoutine(Recheck());
    }

    /// <summary>A click may have opened a tier, and has made others dearer.</summary>
    public void Refresh()
    {
        foreach (var tier in _tiers) tier.Refresh();
    }

    private void Show(bool isEpic)
    {
        IsEpicMode = isEpic;
        (Normal.IsChosen, Epic.IsChosen) = (!isEpic, isEpic);
        EpicSubline.Active = isEpic;
        ExclamationMarkEpic.Active = !isEpic && BoostResearchService.CanPurchaseAny(ignoreCache: true, onlyEpicPurchasable: true);
        Tiers.DestroyChildren();
        _tiers.Clear();
        foreach (var tier in BoostResearchService.GetAllResearch().ResearchTiers)
            if (BoostResearchTierPanel.Build(this, tier, isEpic) is { } panel) _tiers.Add(panel);
    }

    /// <summary>The kingdom earns on while the player looks.</summary>
    private IEnumerator<Wait> Recheck()
    {
        while (true)
        {
            yield return Wait.RealSeconds(1);
            foreach (var tier in _tiers) tier.CheckPurchaseState();
        }
    }

    public static Box Build()
    {
        var mark = Kit.Alert();
        var normal = Kit.Tab("Normal", ContentData.getLabelText("BoostResearch_Normal"), "icons/flask");
        var epic = Kit.Tab("Epic", ContentData.getLabelText("BoostResearch_Epic"), "icons/crown");
        var subline = Kit.Title("EpicSubline", ContentData.getLabelText("BoostResearch_EpicSubline"), 32, TextAlign.Centre, Tone.Gold);
        var tiers = new Columns("Tiers") { Spacing = 18 };
        var layer = new BoostResearch { Tiers = tiers, Normal = normal, Epic = epic, ExclamationMarkEpic = mark, EpicSubline = subline };
        (normal.Width, epic.Width) = (TabWidth, TabWidth);
        AddTouch(normal, () => layer.Show(false));
        AddTouch(epic, () => layer.Show(true));
        epic.Add(mark);
        var screen = Kit.Layer(layer, ContentData.getLabelText("BoostResearch_Title"), Hue.Blue,
            new Box("Room",
                new Box("Wizard", new SceneObject("Figure", new Figure("wizard") { Size = 0.95f })) { Anchor = Anchor.At(0.1f, 0.98f), Floats = true },
                new Box("Shelf", new Image("world/flask-shelf")) { Size = new(200, 100), Anchor = Anchor.TopRight, Floats = true },
                new Row("Tabs", normal, epic) { Anchor = Anchor.Bottom, Spacing = 6, Across = Across.End })
            { Height = 128, Margin = new Margin(0, 0, 0, -20) },
            subline, tiers);
        screen.Content.Heads = 2;
        screen.AddCounters(CurrencyType.Gold, CurrencyType.Crowns);
        return screen;
    }

    private static void AddTouch(Box tab, Action chosen)
    {
        var touch = new TouchArea();
        touch.Clicked += () => SoundFX.PlaySound("ButtonClick");
        touch.Clicked += chosen;
        tab.Add(touch);
    }
}
