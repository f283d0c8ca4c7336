using System.Diagnostics;

namespace Brimvale.Desktop;

/// <summary>How quickly pictures follow each other, and how far the game moves from one to the next.</summary>
internal sealed class FramePace(GameWindow window, Runtime game)
{
    private const int SmoothRate = 60;
    private const int CalmRate = 30;

    /// <summary>While the player works in another window.</summary>
    private const int QuietRate = 12;

    private long _last = Stopwatch.GetTimestamp();
    private float _smooth;
    private float _wanted;

    /// <summary>Pictures a second: few to save the battery, a smooth 60, or all that the screen can show, as the player's quality setting says.</summary>
    private float Rate =>
        game.IsBeside ? QuietRate
        : game.Screen.IsCalm && window.IsDrawnByProcessor ? CalmRate
        : GameSettings.IsSmooth(game.Input.IsMoving) ? SmoothRate
        : GameSettings.TargetFrameRate is 0 or SmoothRate ? window.RefreshRate
        : GameSettings.TargetFrameRate;

    /// <summary>Seconds since the last picture, evened out, so that motion does not shiver with the scheduler.</summary>
    public float Next()
    {
        var now = Stopwatch.GetTimestamp();
        var seconds = (float)Stopwatch.GetElapsedTime(_last, now).TotalSeconds;
        _last = now;
        // A real stutter counts in full; small differences are evened out.
        _smooth = seconds > 3 * _smooth || seconds < _smooth / 3 ? seconds : _smooth + (seconds - _smooth) * 0.2f;
        return MathF.Min(_smooth, 0.1f);
    }

    /// <summary>Waits after a picture until the next one is due.</summary>
    public void Hold()
    {
        // Only every so many of the screen's own pictures can be one of the game's.
        var step = Math.Max(1, MathF.Round(window.RefreshRate / Rate));
        var wanted = step / window.RefreshRate;
        // Another pace is no stutter.
        if (wanted != _wanted) _smooth = _wanted = wanted;
        // Where each is one, the screen's own beat decides; this only holds back a loop without one.
        if (step == 1) wanted /= 1.1f;
        var rest = wanted - Stopwatch.GetElapsedTime(_last).TotalSeconds;
        if (rest > 0.001) Thread.Sleep(TimeSpan.FromSeconds(rest));
    }
}
