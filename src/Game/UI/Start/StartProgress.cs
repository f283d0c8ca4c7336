using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale;

/// <summary>
/// Follows how the game is loaded and moves the start page's bar. Between two reports the bar creeps on, so that it never seems to stand
/// still while somebody on the network doesn't answer, and it reaches its end only when the kingdom is there.
/// </summary>
internal sealed class StartProgress(StartPage page) : APIModel, IGameProgressLoader
{
    /// <summary>The game's scene is built.</summary>
    public const float SceneFrom = 0.5f;
    public const float SceneTo = 0.6f;

    /// <summary>The save is loaded, documents have been asked for.</summary>
    public const float Save = 0.8f;

    public const float Kingdom = 0.92f;

    private const float CatchUpPerSecond = 1.6f;
    private const float Ahead = 0.19f;
    private const float CreepPerSecond = 0.4f;

    private bool _isLoading;
    private float _reached;
    private float _shown;

    public IGameProgressLoaderService Service => Service<IGameProgressLoaderService>();

    public override async Task Boot(IReadOnlyList<object> arguments) => await SetupServices<IGameProgressLoaderService>();

    public void OnLoadStarted() => (_isLoading, _reached, _shown) = (true, page.Bar.Value, page.Bar.Value);

    public void OnReportProgressLoading(float t) => _reached = MathF.Max(_reached, t);

    public void OnLoadCompleted()
    {
        _isLoading = false;
        page.SetProgress(100);
    }

    public void OnUserLaunch() { }

    public void OnLoginSuccess() { }

    public void OnEnterLoadingScreen() => page.Loading.Active = true;

    public void OnLeavingLoadingScreen() => page.Leave();

    /// <summary>Each frame.</summary>
    public void MoveOn()
    {
        if (!_isLoading) return;
        var most = MathF.Min(0.99f, _reached + Ahead);
        _shown = _shown < _reached
            ? MathF.Min(_reached, _shown + CatchUpPerSecond * Time.UnscaledDelta)
            : _shown + (most - _shown) * MathF.Min(1, CreepPerSecond * Time.UnscaledDelta);
        page.SetProgress(100 * _shown);
    }
}
