namespace Brimvale;

/// <summary>
/// Stands in the kingdom while the player has boosters of its kind: what those that run add up to, and how long the first of them
/// lasts. It asks to be tapped while others wait: that is the way to start them.
/// </summary>
public sealed class Crystal(BoosterType type) : Component
{
    private BoosterState? _first;
    private int _second = -1;

    public required TouchArea Touch { get; init; }

    /// <summary>Everything that shows.</summary>
    public required SceneObject Parts { get; init; }

    public required Image Picture { get; init; }

    public required TextLabel Power { get; init; }

    public required TextLabel Rest { get; init; }

    protected override void OnCreated() => Touch.Clicked += () =>
    {
        if (DataService.data.turorialState <= WorldData.TurorialState.startCollectManager) return;
        SoundFX.PlaySound("ButtonClick");
        UI.OpenGlobalBoosts(type);
    };

    protected override void OnStarted()
    {
        BoosterService.OnBoostersUpdated += Show;
        Show();
    }

    protected override void OnDestroyed() => BoosterService.OnBoostersUpdated -= Show;

    protected override void OnFrame()
    {
        if (_first is not { BoosterConfig.IsPermanent: false } state) return;
        var rest = state.BoosterPlayerData.GetRestExecutionTime();
        if (rest <= TimeSpan.Zero)
        {
            _first = null;
            if (!BoosterService.RecheckBoosts()) Show();
        }
        else if ((int)rest.TotalSeconds != _second)
        {
            _second = (int)rest.TotalSeconds;
            Rest.Text = ToolCollection.TimespanToShortString(rest);
        }
    }

    private void Show()
    {
        var boosters = BoosterService.GetAllPlayerBooster(type);
        _first = BoosterService.GetLatestBooster(boosters);
        _second = -1;
        Touch.Enabled = Parts.Active = boosters.Count > 0;
        if (boosters.Count == 0) return;
        Power.SetLabel(_first == null ? "" : PowerText(type));
        var waiting = boosters.FindIndex(booster => !booster.BoosterPlayerData.IsInRunningState);
        var calls = waiting >= 0;
        Picture.Picture = $"{(calls ? boosters[waiting] : _first ?? boosters[0]).BoosterConfig.Icon}";
        // A countdown takes the place of the word.
        Rest.Text = calls ? ContentData.getLabelText("Button_loadNewSkill") : "";
        Motion.Cancel(Parts);
        Parts.Scale = Vector2.One;
        if (calls) Parts.Resize(1.15f, 0.6f).With(Ease.InOutSine).PingPong();
    }

    /// <summary>What the running boosters add up to, as "x5".</summary>
    public static string PowerText(BoosterType type) => "x" + ToolCollection.GetDecimalString(BoosterService.GetRunningPower(type));

    public static SceneObject Build(BoosterType type, Vector2 place)
    {
        var (power, rest) = (Kit.Title("Power", "", 54, TextAlign.Centre, Tone.Gold), Kit.Title("Rest", "", 30, TextAlign.Centre));
        var picture = new Image("icons/booster-gold");
        var parts = new Box("Parts",
            new Box("Light", new Sunrays { Radius = 110 }) { Floats = true },
            new Box("Picture", picture) { Size = new(120), Floats = true },
            power.At(Anchor.Top), rest.At(Anchor.Bottom))
        { Size = new(200, 230) };
        var touch = new TouchArea { Area = new(-70, -90, 70, 90) };
        return new SceneObject("Crystal", touch, parts, new Crystal(type) { Touch = touch, Parts = parts, Picture = picture, Power = power.Label, Rest = rest.Label })
        { Position = place, ChildSpace = Space.Canvas, Scale = new(0.8f) };
    }
}
