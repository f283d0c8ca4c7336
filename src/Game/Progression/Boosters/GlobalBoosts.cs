namespace Brimvale;

/// <summary>All boosters of a kind that the player has: those that run, and those that wait for a tap.</summary>
public sealed class GlobalBoosts : LayerBase
{
    private readonly Dictionary<SerializableGuid, GlobalBoostsItem> _rows = [];
    private BoosterType _type;

    public required ScreenFrame Screen { get; init; }

    public required LabelBox Power { get; init; }

    public required LabelBox Nothing { get; init; }

    public void Boot(BoosterType boosterType)
    {
        _type = boosterType;
        BoosterService.OnBoostersUpdated += Refresh;
        Screen.Ribbon.Text = ContentData.getLabelText(boosterType == BoosterType.GoldIncome ? "PopupShop_GlobalBoosts_Income" : "PopupShop_GlobalBoosts_IdleIncome");
        Refresh();
    }

    public override void DeleteLayer()
    {
        BoosterService.OnBoostersUpdated -= Refresh;
        base.DeleteLayer();
    }

    private void Refresh()
    {
        var boosters = BoosterService.GetAllPlayerBooster(_type);
        var isRunning = boosters.Exists(booster => booster.BoosterPlayerData.IsInRunningState);
        Power.Text = isRunning ? Crystal.PowerText(_type) : "x1";
        Power.Color = isRunning ? Tone.Gold : Tone.Lilac;
        Nothing.Active = boosters.Count == 0;
        foreach (var booster in boosters)
        {
            var id = booster.BoosterPlayerData.InstanceId;
            if (!_rows.TryGetValue(id, out var row)) _rows[id] = row = GlobalBoostsItem.Build(Screen.Content, () => Start(id));
            row.Boot(booster);
        }
        foreach (var (id, row) in _rows.ToArray())
        {
            if (boosters.Exists(booster => booster.BoosterPlayerData.InstanceId == id)) continue;
            _rows.Remove(id);
            row.Leave();
        }
    }

    private static void Start(SerializableGuid id)
    {
        BoosterService.StartBoosterInstance(id);
        News.EconomyChanged();
    }

    public static Box Build()
    {
        var power = Kit.Title("Power", "", 120, TextAlign.Centre, Tone.Gold);
        var nothing = Kit.Paragraph("Nothing", ContentData.getLabelText("GlobalBoosts_Nothing"), 36, color: Tone.White);
        var popup = GameDataService.GameConfig.PopupCollection.Get<GlobalBoostsPopup>()!;
        var screen = Kit.Screen("GlobalBoosts", "", Hue.Orange, Kit.CloseButton(new ButtonExitLayer()),
            new Box("Sum", new Box("Light", new Sunrays { Radius = 420 }) { Floats = true, Anchor = Anchor.Centre },
                new Row("Income", Kit.Icon("Bolt", "icons/booster-gold", 170), power) { Spacing = 24, Along = Along.Centre }) { Height = 300 },
            nothing);
        screen.Content.Heads = 2;
        screen.AddCounters(CurrencyType.Gold, CurrencyType.Diamonds);
        screen.AddFoot(200, new Row("More",
            Kit.Portrait("Crystal", Hue.Purple, $"{popup.GrayCrystal}").Sized(130, 130),
            new Column("Texts",
                Kit.Title("Title", ContentData.getLabelText(popup.MoreBoosterHeadline), 40),
                Kit.Title("Text", ContentData.getLabelText(popup.MoreBoosterSubline), 28, color: Tone.Lilac)) { Grow = 1 },
            Kit.Button("Shop", Hue.Green, ContentData.getLabelText("Shop_Title"), new ButtonCallback(() => UI.SetState(UI.State.shop))).Sized(270))
        { Anchor = Anchor.Fill, Spacing = 24, Margin = new Margin(8, 16, 8, 0) });
        screen.Add(new GlobalBoosts { Screen = screen, Power = power, Nothing = nothing });
        return screen;
    }
}
