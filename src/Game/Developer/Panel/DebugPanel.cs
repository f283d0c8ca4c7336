/*
 * Builds the developers' page and wires its buttons to the cheats, overlays, save copies,
 * simulator and bot. Show creates a panel, lets BuildPage put the sections together and adds the
 * result to the running scenes. Apart from the simulator's progress and the sliders' texts, the
 * page reads its state while it is built, so a change becomes visible through Refresh, which
 * replaces the whole panel. What has to outlast the panel therefore lives elsewhere, such as the
 * speed and the bot's settings in DeveloperBuild.
 */
namespace Brimvale.Developer;

/// <summary>Everything that helps whoever balances the game or hunts a fault, on one page over it.</summary>
public sealed partial class DebugPanel : Component
{
    private const float Width = 1040;
    private const float Height = 1590;
    private const int MostFrames = 60;
    private const int FewestFrames = 5;

    /// <summary>
    /// Speed looks the current value up here to mark its button, so a speed that is not in this
    /// list leaves all of them unmarked. The 0 stops scaled time.
    /// </summary>
    private static readonly float[] speeds = [0, 1, 2, 5, 20, 100];

    private readonly LabelBox _progress = DevKit.Text("");
    /// <summary>
    /// The screen's size when this panel was built. It is not renewed, since OnFrame answers a
    /// difference with a new panel.
    /// </summary>
    private readonly (int Width, int Height) _size = Size;
    /// <summary>
    /// Set by Copies while BuildPage runs, before the panel joins the scene; the copy button reads
    /// its text at the click.
    /// </summary>
    private TextInput _name = null!;

    public static bool IsOpen => Current != null;

    private static DebugPanel? Current => Runtime.Current.Scenes.Find<DebugPanel>();

    private static (int Width, int Height) Size => (Runtime.Current.Screen.Width, Runtime.Current.Screen.Height);

    private static DeveloperBuild Build => DeveloperBuild.Current!;

    public static void ToggleVisibility()
    {
        if (Current is { } open) open.DestroyObject();
        else Show(0);
    }

    /// <summary>Shows what a button has changed, at the same place of the page.</summary>
    internal static void Refresh()
    {
        // A simulation may end after the panel was closed, and its call must not open it again.
        if (Current is not { } open) return;
        // Read while the old page still stands, for Show builds a new ScrollArea that knows
        // nothing of it.
        var offset = open.Object.GetInChildren<ScrollArea>()!.Offset;
        open.DestroyObject();
        Show(offset);
    }

    private static void Show(float offset)
    {
        var scroll = new ScrollArea();
        var panel = new DebugPanel();
        var page = new Box("View", scroll, panel.BuildPage()) { Anchor = Anchor.Fill, Margin = new Margin(20, 76, 20, 16) };
        var head = new Row("Head", DevKit.Text($"{Text("Dev_Title")}  {GameApp.Version}", DevKit.Yellow).Growing(), DevKit.Button(Text("Dev_Close"), ToggleVisibility, name: "Close").Sized(160).Growing(0))
        { Anchor = Anchor.FillTop, Margin = new Margin(20, 10, 20, 0), Height = 56, Across = Across.Centre };
        var root = new Box("DebugPanel", new Canvas(), new Box("Panel", panel, new DevKit.Flat(DevKit.Ground), new TouchArea(), page, head) { Anchor = Anchor.At(0.5f, 0.46f), Size = new(Width, Height) })
        { Order = Depth.Alert - 1 };
        Runtime.Current.Scenes.Add(root);
        // Arranged at once, so that the offset meets a page whose sizes are already worked out.
        root.ArrangeNow();
        scroll.Offset = offset;
    }

    private static string Text(string id, params object[] values) => values.Length == 0 ? ContentData.getLabelText(id) : ContentData.getLabelText(id, values);

    private Column BuildPage() => new("Page", Speed(), Grants(), Progress(), Tests(), Copies(), Simulator(), BotControls()) { Spacing = 22 };

    private Column Speed() => DevKit.Section(Text("Dev_Speed"),
        DevKit.Choice(Text("Dev_Speed"), [.. speeds.Select(speed => $"x{speed}")], Array.IndexOf(speeds, Build.GameSpeed), index => Build.SetGameSpeed(speeds[index])),
        FrameRate(), Resolution());

    private static Row FrameRate()
    {
        // A target of 0 or the toggle puts the slider at its upper end, 60 frames.
        var rate = GameSettings.toggleFramerate || GameSettings.TargetFrameRate == 0 ? MostFrames : GameSettings.TargetFrameRate;
        // RateAt yields whole divisions of 60, so text and setting can differ from the slider's
        // exact place: at 0.35 it asks for 21 frames, 60 / 21 rounds to 3, and 20 come out. At 0
        // the lower bound of 5 keeps the division from failing.
        var row = DevKit.Slide(Text("Dev_Frames"), rate / (float)MostFrames, part => $"FPS: {RateAt(part)}", out var slider);
        slider.Changed += part => GameSettings.HoldFrameRate(RateAt(part));
        return row;
    }

    /// <summary>The window shows every picture, every second one, every third …</summary>
    private static int RateAt(float part) => MostFrames / (int)MathF.Round(MostFrames / MathF.Max(FewestFrames, part * MostFrames));

    private Row Resolution()
    {
        var window = Runtime.Current.Services.Get<WindowSize>();
        // The pixels shown are those of the building, also during dragging. Once the slider is
        // released and the window has a new size, OnFrame brings a new page with the new figures.
        var row = DevKit.Slide(Text("Dev_Resolution"), window.Part, part => $"{part:P0}   {_size.Width} x {_size.Height}", out var slider);
        // Not before, for the slider goes with the window.
        slider.Released += () => window.Scale(slider.Value);
        return row;
    }

    /// <summary>
    /// The labels are written by hand and must follow CheatCommands: "+100m" pays 1e8, "+1aa" 1e15,
    /// "+10ab" 1e19, and the numbers given to Dev_World repeat the fields and knights of the method
    /// behind the button.
    /// </summary>
    private static Column Grants() => DevKit.Section(Text("Dev_Grants"),
        DevKit.Line(DevKit.Text(Text("Dev_Gold")).Sized(120), DevKit.Button("+100", CheatCommands.CheatGold100), DevKit.Button("+100m", CheatCommands.CheatGold, name: "Gold"),
            DevKit.Button("+1aa", CheatCommands.SuperCheatGold), DevKit.Button("+10ab", CheatCommands.SuperCheatGoldExtreme), DevKit.Button("Max", CheatCommands.SuperCheatGoldMax)),
        DevKit.Line(DevKit.Button("+100 " + Text("Dev_Diamonds"), () => CheatCommands.AddSC(100), name: "Diamonds"),
            DevKit.Button("+100 " + Text("Dev_Crowns"), CheatCommands.AddKronen100, name: "Crowns")),
        DevKit.Line(DevKit.Button(Text("Dev_Permanent_Speed"), () => Grant("de.quarn.brimvale.permaboosterspeed")),
            DevKit.Button(Text("Dev_Permanent_Capacity"), () => Grant("de.quarn.brimvale.permaboostercapacity")), DevKit.Button(Text("Dev_AdFree"), () => Grant("de.quarn.brimvale.adfree"))),
        DevKit.Line(DevKit.Button(Text("Dev_World", 10, 5), CheatCommands.Field10_Knight5, name: "Field10"),
            DevKit.Button(Text("Dev_World", 15, 10), CheatCommands.Field15_Knight10, name: "Field15"),
            DevKit.Switch(Text("Dev_Endless"), DataService.endlessMoney, _ => DataService.SetEndlessMoney()),
            DevKit.Button(Text("Dev_MaxOut"), () => CheatCommands.MaxOut(world250er: true, [100]), name: "MaxOut")));

    private static Column Progress() => DevKit.Section(Text("Dev_Show"),
        DevKit.Line(DevKit.Switch(Text("Dev_Show_Income"), Build.Overlays.AreShown, isOn =>
        {
            if (isOn) Build.Overlays.EnableDebugInformation();
            else Build.Overlays.DisableAll();
        }), DevKit.Button(Text("Dev_NoBoosters"), () =>
        {
            // Removed first, so that the forced update already finds them gone.
            BoosterService.RemoveAllBooster();
            BoosterService.ForceAllBoosterToUpdate();
        }), DevKit.Button(Text("Dev_Awards"), () => GameDataService.GameData.AchievementPlayerData.AchievementPlayerConfigData?.ForEach(award => award.IsClaimed = true)),
            DevKit.Button(Text("Dev_Tasks"), AchievementService.ClaimableAll, name: "Tasks"),
            DevKit.Button(Text("Dev_NextKingdom"), GoOn, name: "NextKingdom")));

    /// <summary>
    /// What appears on the screen goes through Open, which clears the panel away first; the two
    /// notification buttons leave it standing.
    /// </summary>
    private static Column Tests() => DevKit.Section(Text("Dev_Open"),
        DevKit.Line(DevKit.Button(Text("PopupRating_Title"), () => Open(() => UI.OpenRatingPopup(null))), DevKit.Button(Text("PopupShareWithFriends_Title"), () => Open(UI.OpenShareWithFriends)),
            DevKit.Button(Text("PopupFeedback_Title"), () => Open(UI.OpenFeedbackPopup))),
        DevKit.Line(DevKit.Button(Text("Dev_Film"), () => Open(() => IronSourceADsService.StartAd(null, "TestAD", "Test"))),
            DevKit.Button(Text("Dev_Remind"), () => PushNotificationsService.CreateWelcomeBackPush(TimeSpan.FromMinutes(2))),
            DevKit.Button(Text("Dev_Forget"), PushNotificationsService.CancelAllNotification)));

    private Column Copies()
    {
        var list = DevKit.Section(Text("Dev_Copies"));
        var stored = DevKit.Line();
        // These saves go straight to GoOnWith, while the named copies below are loaded and deleted
        // by name through SaveCopies.
        foreach (var save in SaveCopies.Stored) stored.Add(DevKit.Button(save.Name, () => Controls.PlayerData.GoOnWith(save.Value!)));
        list.Add(stored);
        foreach (var copy in SaveCopies.Names)
            list.Add(DevKit.Line(DevKit.Text(copy).Growing(), DevKit.Button(Text("Dev_Load"), () => SaveCopies.Load(copy), name: "Load").Sized(150).Growing(0), DevKit.Button(Text("Dev_Delete"), () =>
            {
                SaveCopies.Delete(copy);
                // The names are listed only while the page is built, so without this the deleted
                // copy would keep its row.
                Refresh();
            }).Sized(150).Growing(0)));
        var text = DevKit.Text("").At(Anchor.Fill, new Margin(14, 0));
        // The input writes into the label of the box above, which is why both go into the same
        // "Name" box.
        _name = new TextInput { Label = text.Label, Hint = Text("Dev_Copy_Name") };
        list.Add(DevKit.Line(new Box("Name", new DevKit.Flat(DevKit.Field), _name, text) { Height = 56, Grow = 1 }, DevKit.Button(Text("Dev_Copy"), () =>
        {
            SaveCopies.Create(_name.Text);
            Refresh();
        }, isMain: true, "Copy").Sized(240).Growing(0)));
        return list;
    }

    /// <summary>
    /// Shows either the progress with a stop button or the ways to start. GameSimulationSession
    /// calls Refresh at the start and end of a run, which swaps the two. Fields are counted from 1
    /// in the labels and from 0 in the calls: "until field 10" runs ExecuteTillParcel(9).
    /// </summary>
    private Column Simulator()
    {
        var simulation = Build.Simulation;
        return DevKit.Section(Text("Dev_Simulate"),
            simulation.IsRunning
                ? DevKit.Line(_progress.Growing(), DevKit.Button(Text("Dev_Simulate_Stop"), simulation.Stop, isMain: true, "StopSimulation").Sized(240).Growing(0))
                : DevKit.Line(DevKit.Button(Text("Dev_Until_Field", 10), () => simulation.Start(run => run.ExecuteTillParcel(9)), name: "Simulate10"),
                    DevKit.Button(Text("Dev_Until_Field", 18), () => simulation.Start(run => run.ExecuteTillParcel(17))),
                    DevKit.Button(Text("Dev_Until_Boss"), () => simulation.Start(run => run.RunTillLastBossIsDead())),
                    DevKit.Button(Text("Dev_Until_Income"), () => simulation.Start(run => run.RunSimpleIdleCash())),
                    DevKit.Button(Text("Dev_Until_Time"), () => simulation.Start(run => run.ExecuteSimulationForRunSeconds()))),
            DevKit.Text(Text("Dev_Simulate_Hint"), Tone.Lilac));
    }

    protected override void OnFrame()
    {
        if (_size != Size) Refresh();
        // Progress counts fields from 0, so (3, 0.25) reads as field 4 and a quarter of the way.
        if (Build.Simulation is { IsRunning: true, Progress: var (field, way) }) _progress.Text = $"{Text("Dev_Until_Field", field + 1)}, {way:P0}";
    }

    private static Column BotControls()
    {
        var bot = Build.Bot;
        return DevKit.Section(Text("Dev_Bot"),
            DevKit.Line(DevKit.Switch(Text("Dev_Bot_NoResearch"), bot.IgnoreResearch, isOn => bot.IgnoreResearch = isOn),
                DevKit.Switch(Text("Dev_NextKingdom"), bot.JumpNextPrestige, isOn => bot.JumpNextPrestige = isOn),
                DevKit.Switch(Text("Dev_Bot_All"), bot.ExportEmptyActions, isOn => bot.ExportEmptyActions = isOn),
                DevKit.Button(Text(bot.IsInAutoPlay ? "Dev_Bot_Stop" : "Dev_Bot"), () =>
                {
                    if (bot.IsInAutoPlay) bot.StopNow();
                    else bot.StartNow();
                    // Closes the panel after starting as well as after stopping, so no Refresh is
                    // needed for the button's label.
                    ToggleVisibility();
                }, isMain: true, "Bot")));
    }

    private static void Grant(string product) => ShopPlayerDataService.OnItemPurchased(product, hasBought: true, freePurchase: true);

    /// <summary>Popups open over the free game.</summary>
    private static void Open(Action open)
    {
        // The click came from the open panel, so toggling closes it here.
        ToggleVisibility();
        if (!UI.IsGameFree) UI.SetState(UI.State.game);
        open();
    }

    private static void GoOn()
    {
        // Checked before anything is closed or unlocked; at the last kingdom the click changes
        // nothing.
        if (!PrestigeService.LeadsOn) return;
        ToggleVisibility();
        PrestigeService.UnlockNextPrestigeWithKey();
        // GetNext is asked now, but GoNextPrestige is only handed over, for the loading screen to
        // call.
        UI.OpenLoadingScreen(PrestigeService.GetNext()!, PrestigeService.GoNextPrestige);
    }
}
