namespace Brimvale;

/// <summary>The look of a boost button: a round button with the time that is left below it. Its behaviour is a <see cref="CountdownButton"/>.</summary>
public sealed class BoostFace : Box
{
    private const float Pulse = 1.12f;
    private const float PulseSeconds = 0.6f;

    private readonly Image _ground = new("interface/round-orange");
    private readonly Box _running;
    private readonly Box _cooling;
    private readonly LabelBox _time;

    public BoostFace(string name, string icon, params ReadOnlySpan<ISceneItem?> items) : base(name, items)
    {
        Add(_ground);
        _running = Add(new Box("Running", new Image(icon)) { Size = new(60), Position = new(0, -5) });
        _cooling = Add(new Box("Cooling", new Image("icons/hourglass")) { Size = new(54), Position = new(0, -5), Active = false });
        _time = Add(Kit.Title("Time", "", 30, TextAlign.Centre));
        (_time.Anchor, _time.Floats, _time.Position) = (Anchor.Bottom, true, new(0, 22));
        Size = new(96, 107);
    }

    /// <summary>Below the button.</summary>
    public string Time
    {
        get => _time.Text;
        set => _time.Text = value;
    }

    public void Show(CountdownButton.BoosterState state)
    {
        _ground.Picture = state switch
        {
            CountdownButton.BoosterState.boost => "interface/round-green",
            CountdownButton.BoosterState.reload => "interface/round-grey",
            _ => "interface/round-orange",
        };
        _cooling.Active = state == CountdownButton.BoosterState.reload;
        _running.Active = !_cooling.Active;
        Motion.Cancel(_running);
        _running.Scale = Vector2.One;
        if (_running.Active) _running.Resize(Pulse, PulseSeconds).With(Ease.InOutSine).PingPong();
    }
}
