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
            Seen();
            Leave();
        });

    private void Leave()
    {
        DestroyObject();
        Closed();
    }

    public static Box Build(Action seen, Action closed)
    {
        var rest = Kit.Bar("Rest", Hue.Gold).At(Anchor.FillBottom, 60);
        var leave = new ButtonCallback();
        var theatre = new Theatre { Seen = seen, Closed = closed, Rest = rest };
        leave.callback = theatre.Leave;
        return new Box("Theatre", new Canvas(), new TouchArea(), new Wall(Hue.Purple), theatre,
            new Box("Stage", new Image("world/stage")) { Size = new(900) },
            rest, Kit.CloseButton(leave).At(Anchor.TopRight, 24))
        { Order = Depth.Alert - 1 };
    }
}
