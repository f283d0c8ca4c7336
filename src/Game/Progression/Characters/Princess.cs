using SkiaSharp;

namespace Brimvale;

/// <summary>
/// The princess, who waits at the harbour and thinks of the next kingdom's key until the player has heard her out. Tapped, she pulls at the
/// gate, which doesn't help, and has to cry a little. In the last kingdom no key waits: there she speaks when she is tapped, until all is won.
/// </summary>
public sealed class Princess : Component, IPointerTarget
{
    private const float Size = 0.93f;
    private const float Tries = 2;
    private const float Tears = 4;
    private const float GlideSeconds = 1.5f;

    private static readonly SKRect body = new(-56, -180, 56, 14);

    private readonly Figure _figure = new("princess") { Size = Size };
    private readonly SoundSource _pulling = SoundFX.Source("PrincessPulling");

    public enum State
    {
        idle,
        pull,
        sobbing,
    }

    public State state { get; private set; }

    /// <summary>What she thinks of.</summary>
    private SceneObject PrincessUI { get; } = new("Thought");

    protected override void OnCreated()
    {
        Active = !GameDataService.PlayerData.HasSeenPrincessDialogOpen;
        if (PrestigeService.LeadsOn && PrestigeService.GetNext() is { } next) PrincessUI.Add(BuildThought($"{next.UnlockKey}"));
    }

    protected override void OnDisabled() => _pulling.Stop();

    public void Hide() => Active = false;

    public bool Contains(Vector2 point) => body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (UI.pressUIElement || !UI.IsGameFree || state == State.pull) return;
        if (PrestigeService.IsLastWorld())
        {
            UI.ShowPrincessDialog();
            return;
        }
        Motion.Cancel(Object);
        Turn(State.pull, "princess-rope", "pull");
        _pulling.Play();
        Delay(_figure.Playing.Length + Tries, Sob);
    }

    private void Sob()
    {
        _pulling.Stop();
        SoundFX.PlaySound("PrincessSobbing");
        Turn(State.sobbing, "princess-sobbing", "sobbing");
        Delay(Tears, () => Turn(State.idle, "princess", "idle"));
    }

    private void Turn(State next, string skin, string clip)
    {
        state = next;
        _figure.Skin = skin;
        _figure.Play(clip, loop: true);
    }

    private Box BuildThought(string key) => new("Cloud", new Image("world/thought"), new Bobbing(6, 2.6f), new ButtonCallback(LookCloser) { StaysEnabled = true },
        new Box("Key", new Image(key)) { Size = new(58), Anchor = Anchor.Centre, Margin = new Margin(0, 0, 0, 32) })
    { Size = new(130, 116) };

    /// <summary>Brings her and the gate that needs the key to the middle of the view.</summary>
    private void LookCloser()
    {
        FirebaseManager.SetCustomEvent("dream_princess");
        if (CameraDrag.instance.Live() is { } view) view.TweenCamera(view.FindSight(this), GlideSeconds);
    }

    public SceneObject Build(Vector2 place)
    {
        PrincessUI.Position = new(44, -226);
        return new SceneObject("Princess", this, _figure, PrincessUI) { Position = place, ChildSpace = Space.Canvas };
    }
}
