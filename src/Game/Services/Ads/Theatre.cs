namespace Brimvale;

/// <summary>The stage on which a film is played. It can be left at any time; the reward comes at the end.</summary>
public sealed class Theatre : Component
{
    private const float Seconds = 6;

    public required Action Seen { get; init; }

    public required Action Closed { get; init; }

    public required Bar Rest { get; init; }

    protected override void OnStarted() =>
        Object.Value(0, 1, Seconds, value => Rest.Value = value).Unscaled().Then(() =>
        {
            LateTaps.Catch();
            Seen();
            Leave();
        });

    protected override void OnEnabled() => Runtime.Current.Input.KeyPressed += OnKey;

    protected override void OnDisabled() => Runtime.Current.Input.KeyPressed -= OnKey;

    private void OnKey(string key)
    {
        if (key == "Escape") Leave();
    }

    private void Leave()
    {
        if (IsDestroyed) return;
        DestroyObject();
        Closed();
    }

    public static Box Build(Action seen, Action closed)
    {
        var rest = Kit.Bar("Rest", Hue.Gold).Sized(620, 54);
        rest.Text = ContentData.getLabelText("Theatre_Rest");
        var (particles, boards) = (new Particles(), new SceneObject("Boards") { ChildSpace = Space.Canvas });
        var play = StagePlay.Choose(boards, particles);
        var leave = new ButtonCallback();
        var theatre = new Theatre { Seen = seen, Closed = closed, Rest = rest };
        leave.callback = theatre.Leave;
        return new Box("Theatre", new Canvas(), new TouchArea(), new Wall(Hue.Purple), theatre,
            new Box("Stage",
                new Box("Light", new Sunrays { Radius = 900 }) { Floats = true, Alpha = 0.35f },
                new Box("Wagon", new Image("world/stage")) { Size = new(900) },
                new Box("Opening", new StageOpening(), boards) { Floats = true },
                new Box("Particles", particles) { Floats = true },
                BuildAudience(),
                play)
            { Size = new(900), Position = new(0, -40) },
            Kit.Ribbon(ContentData.getLabelText("Theatre_Title")).At(Anchor.Top, new Margin(0, 210, 0, 0)),
            rest.At(Anchor.Bottom, new Margin(0, 0, 0, 70)), Kit.CloseButton(leave).At(Anchor.TopRight, 24))
        { Order = Depth.Alert - 1 };
    }

    /// <summary>The people of the kingdom, who have better seats.</summary>
    private static Box BuildAudience()
    {
        var seats = new Box("Audience") { Floats = true, Anchor = Anchor.Centre, Position = new(0, 610) };
        for (var i = 0; i < 5; i++)
            seats.Add(new SceneObject("Guest", new Figure("collector", $"{i + 2}-back") { Size = 1.7f }) { Position = new((i - 2) * 205, i % 2 * 34) });
        return seats;
    }
}
