namespace Brimvale.Developer;

/// <summary>
/// Opens the workbench to whoever started the program with "--developer"; nothing else leads to this folder. Goes along from kingdom to
/// kingdom and looks for the places where the panel can be opened: five quick taps on the gold, or the settings.
/// </summary>
public sealed class DeveloperBuild : Component
{
    private UI? _screen;
    private SettingLayer? _settings;
    private bool _isPanelAwaited;

    public static DeveloperBuild? Current => Runtime.Current.Scenes.Find<DeveloperBuild>();

    /// <summary>How much faster than usual the game goes.</summary>
    public float GameSpeed { get; private set; } = 1;

    public DebugOverlays Overlays { get; } = new();

    public AutoPlay Bot { get; } = new();

    public GameSimulationSession Simulation { get; } = new();

    /// <summary>Before the first scene is there.</summary>
    public static void Start(Runtime game)
    {
        var build = new DeveloperBuild();
        game.Scenes.Add(new SceneObject("Developer", build, build.Bot) { SurvivesLoading = true });
        game.Services.Get<ScreenDirectory>().Register("developer", build.OpenPanel);
    }

    public void SetGameSpeed(float speed) => Time.Scale = GameSpeed = speed;

    /// <summary>As soon as there is a kingdom.</summary>
    private void OpenPanel()
    {
        _isPanelAwaited = !UI.HasLoadedCompletely;
        if (!_isPanelAwaited) DebugPanel.ToggleVisibility();
    }

    protected override void OnFrame()
    {
        if (_isPanelAwaited) OpenPanel();
        // Kingdoms begin at their own speed.
        if (GameSpeed != 1 && Time.Scale == 1) Time.Scale = GameSpeed;
        if (UI.HasLoadedCompletely) Overlays.Follow();
        if (UI.instance.Live() is { } screen && screen != _screen)
        {
            _screen = screen;
            screen.bankbalanceHolder.Add(new Box("Developer", new DebugButton()) { Anchor = Anchor.Fill });
        }
        if (UI.Layer<SettingLayer>() is not { } settings || settings == _settings) return;
        _settings = settings;
        settings.Object.Find("View/Content")?.Add(DevKit.Button(ContentData.getLabelText("Dev_Title"), DebugPanel.ToggleVisibility));
    }
}

/// <summary>Five taps, each soon after the one before, open the panel; one closes it.</summary>
public sealed class DebugButton : TouchArea
{
    private const int Taps = 5;
    private const float Patience = 0.35f;

    private int _counter;

    public override void OnClick(Vector2 position)
    {
        Motion.Cancel(Object);
        if (DebugPanel.IsOpen || ++_counter >= Taps) DebugPanel.ToggleVisibility();
        // However fast the game goes.
        Delay(Patience, () => _counter = 0).Unscaled();
    }
}
