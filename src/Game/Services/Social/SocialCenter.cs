namespace Brimvale;

/// <summary>Who the player is, where his kingdom is kept, and the friends who came.</summary>
public sealed class SocialCenter : LayerBase
{
    private const int Visitors = 5;

    private static readonly (string Name, float X, float Y, float Size)[] plants =
        [("pine", -320, 44, 0.85f), ("pine", 300, 36, 0.9f), ("tree", -430, 50, 1.05f), ("tree", 410, 52, 1.15f), ("bush", -250, 64, 1), ("tuft", -440, 246, 1.3f), ("tuft", 60, 250, 1.3f), ("tuft", 330, 246, 1.3f)];

    private readonly Box _arms = Kit.Portrait("Arms", Hue.Blue, "icons/arms-unknown").Sized(240, 240);
    private readonly Column _known = new("Known") { Grow = 1, Spacing = 14 };
    private readonly Column _unknown = new("Unknown") { Grow = 1, Spacing = 14 };
    private readonly LabelBox _name = Kit.Title("Name", "", 64);
    private readonly LabelBox _folder = Kit.Text("Text", "", 30, color: Tone.Green);
    private readonly Box _saved = new("Saved", new Image("icons/check")) { Size = new(46), Anchor = Anchor.BottomRight, Position = new(8, 4) };
    private readonly LabelBox _trouble = Kit.Paragraph("Trouble", "", 28, TextAlign.Left);
    private readonly Box _reward = Kit.Badge("Reward", Hue.Blue, $"{PopupLoginReward.DiaReward} <sprite=0>").With("icons/diamond");
    private Button _change = null!;
    private Button _signIn = null!;
    private readonly LabelBox _bonus = Kit.Title("Bonus", "", 84, TextAlign.Centre, Tone.Green);
    private readonly LabelBox _count = Kit.Text("Count", "", 34, TextAlign.Centre, Tone.Brown);
    private readonly Bar _bar = Kit.Bar("Bar", Hue.Green);
    private readonly SceneObject[] _visitors = new SceneObject[Visitors];
    private readonly LandownerCard _landowner = new();
    private readonly Column _scores = new("Scores", new Image("interface/card")) { Padding = Margin.Within("interface/card"), Spacing = 10, Active = false };

    private static int MostFriends => GameDataService.GameConfig.RewardConfig.FriendsForDouble;

    protected override void OnStarted()
    {
        Account.Current.StateChanged += ShowProfile;
        ShowProfile();
    }

    public override void DeleteLayer()
    {
        Account.Current.StateChanged -= ShowProfile;
        base.DeleteLayer();
    }

    protected override void OnFrame()
    {
        // Friends may have come while the dialog for their codes was open, and the welcome may have been taken.
        if (Controls.BrimvalePlayer.InvitedFriends is var friends && _bar.Value != Share(friends)) ShowFriends(friends);
        _reward.Active = !Account.Current.Profile.HasLoginReward;
    }

    private static float Share(int friends) => Math.Clamp(friends, 0, MostFriends) / (float)MostFriends;

    private void ShowProfile()
    {
        var account = Account.Current;
        var isKnown = account.Profile.Name.Length > 0;
        (_known.Active, _unknown.Active) = (isKnown, !isKnown);
        _arms.Find("Picture")!.Get<Image>()!.Picture = isKnown ? $"icons/arms-{account.Profile.Arms}" : "icons/arms-unknown";
        _name.Text = account.Profile.Name;
        (isKnown ? _change : _signIn).Add(_reward);
        var isTrouble = account.State > FolderState.Saved;
        _folder.Text = ContentData.getLabelText(account.State switch
        {
            _ when !account.IsAuthenticated => "Folder_Unused",
            FolderState.None or FolderState.Saving => "Folder_Saving",
            FolderState.Saved => "Folder_Saved",
            FolderState.Missing => "Folder_Missing",
            _ => "Folder_NotSaved",
        });
        _folder.Color = isTrouble ? Tone.Brown : account.State == FolderState.Saved ? Tone.Green : Tone.Tan;
        _saved.Active = account.State == FolderState.Saved;
        _trouble.Active = isTrouble;
        if (isTrouble) _trouble.Text = ContentData.getLabelText($"Folder_{account.State}_Text", account.Folder);
        ShowFriends(Controls.BrimvalePlayer.InvitedFriends);
        _landowner.Show();
        var isSaved = account.State == FolderState.Saved;
        // A folder may know that he has had it on another computer.
        if (isKnown && !account.Profile.HasLoginReward && (isSaved || !account.IsAuthenticated)) UI.OpenLoginReward();
        if (!isSaved) return;
        ShowScores();
    }

    private void ShowFriends(int friends)
    {
        GameDataService.PlayerData.Invites = friends;
        _bar.Value = Share(friends);
        _bonus.Text = "+" + ToolCollection.GetPercentString(100 * Share(friends));
        _count.Text = friends == 0 ? ContentData.getLabelText("Friends_None") : ContentData.getLabelText("Friends_Count", friends, MostFriends);
        // One collector walks alone; friends join him.
        for (var i = 0; i < Visitors; i++) _visitors[i].Active = i == 0 || i < Math.Min(friends + 1, Visitors);
    }

    private async void ShowScores()
    {
        var scores = await Account.Current.GetScores(Controller.NativePluginsAdapterController.EventScores);
        if (IsDestroyed || scores.Count == 0) return;
        foreach (var old in _scores.Children.ToArray()) old.Destroy();
        _scores.Add(Kit.Title("Title", ContentData.getLabelText("Scores_Title"), 38));
        foreach (var (name, value) in scores.Take(Visitors))
            _scores.Add(new Row("Score", Kit.Text("Name", name, 34, color: Tone.Brown).Growing(), Kit.Text("Value", ContentData.getLabelText("Scores_Value", ToolCollection.GetNumberString((double)value)), 30, TextAlign.Right, Tone.Tan)));
        _scores.Active = true;
    }

    public static Box Build() => new SocialCenter().BuildTree();

    private ScreenFrame BuildTree()
    {
        _change = Kit.Button("Change", Hue.Blue, ContentData.getLabelText("Folder_Change"), new ButtonCallback(SignIn) { StaysEnabled = true }).Sized(200);
        _signIn = Kit.Button("SignIn", Hue.Green, ContentData.getLabelText("Profile_Choose"), new ButtonCallback(SignIn) { StaysEnabled = true });
        // Above the words of the button.
        _reward.Position = new Vector2(8, -10);
        _known.Add(_name);
        _known.Add(Kit.Tile("Folder", true, new Box("Icon", new Image("icons/folder"), _saved) { Size = new(92) }, _folder.Growing(), _change));
        _known.Add(_trouble);
        _unknown.Add(Kit.Paragraph("Question", ContentData.getLabelText("Profile_None"), 42, TextAlign.Left));
        _unknown.Add(Kit.Paragraph("Text", ContentData.getLabelText("Profile_None_Text"), 28, TextAlign.Left, Tone.Tan));
        _unknown.Add(_signIn);
        _bar.Height = 76;
        _bar.Add(new Box("Steps", new Notches(MostFriends)) { Anchor = Anchor.Fill });
        var screen = Kit.Layer(this, ContentData.getLabelText("SocialCenter_Title"), Hue.Blue,
            Kit.Card("Profile", _arms, _known, _unknown),
            new Column("Friends", new Image("interface/card"), Meadow(),
                Kit.Paragraph("Text", ContentData.getLabelText("Friends_Each"), 36)) { Padding = Margin.Within("interface/card"), Spacing = 26 },
            new Column("Gain", new Image("interface/card"),
                new Row("Amount", Kit.Icon("Icon", "icons/gold-sack", 116), _bonus) { Along = Along.Centre, Across = Across.Centre, Spacing = 16 }, _bar,
                new Row("Captions", Kit.Text("Least", "+" + ToolCollection.GetPercentString(0), 30, color: Tone.Tan), _count.Growing(), Kit.Text("Most", "+" + ToolCollection.GetPercentString(100), 30, TextAlign.Right, Tone.Tan)) { Across = Across.Centre, Padding = new Margin(12, 0) })
            { Padding = Margin.Within("interface/card"), Spacing = 26 },
            _landowner.Root,
            _scores);
        screen.AddCounters(CurrencyType.Diamonds);
        screen.AddFoot(216, Kit.Button("Invite", Hue.Orange, ContentData.getLabelText("PopupShareWithFriends_Title"), Kit.Icon("Icon", "icons/letter", 70), new ButtonCallback(Invite) { StaysEnabled = true })
            .Sized(720, 150).At(Anchor.Centre));
        return screen;
    }

    /// <summary>The castle, and whoever carries gold to it.</summary>
    private Box Meadow()
    {
        var theme = KingdomTheme.Current;
        var stage = new SceneObject("Stage",
            new SceneObject("Sky", new Tiles(theme.World("sky"), new(1080, 0))) { Position = new(0, -280), Scale = new(1, 0.8f) },
            new SceneObject("Rays", new Sunrays { Radius = 900, Speed = 1.5f, IsPale = true }),
            StartScene.Cloud("cloud-long", -170, 0.8f, 5, 330),
            StartScene.Cloud("cloud", -150, 0.9f, 7, -330),
            StartScene.Cloud("cloud-small", -200, 0.9f, 4, -180),
            new SceneObject("Hills", new Tiles(theme.World("hills-near"), new(1080, 0))) { Position = new(-540, 10), Scale = new(1, 1.4f) },
            new SceneObject("Grass", new Tiles(theme.World("ground"), new(1080, 498)) { OnlyDown = true }) { Position = new(0, 100) },
            new SceneObject("Castle", new Sprite(theme.World("castle"))) { Position = new(0, 44), Scale = new(0.7f) });
        foreach (var (plant, x, y, size) in plants) stage.Add(new SceneObject(plant, new Sprite(theme.World(plant))) { Position = new(x, y), Scale = new(size) });
        stage.Add(new SceneObject("Lane", new Tiles(theme.World("lane"), new(1080, 0))) { Position = new(0, 156) });
        for (var i = 0; i < Visitors; i++)
            stage.Add(_visitors[i] = StartScene.Person(new Figure("collector", $"{i + 1}-full"), 185 * (i - Visitors / 2), 200 - 26 * (i % 2), 0.9f, "walk_down"));
        var window = PictureWindow.Build("Meadow", stage);
        window.Height = 540;
        return window;
    }

    private static void SignIn() => UI.instance.Live()?.Service.LoginWithFacebookClick();

    private static void Invite() => UI.instance.Live()?.Service.OnInviteFriendsClick();
}
