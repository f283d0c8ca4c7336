using System.Runtime.InteropServices;

namespace Brimvale.Desktop;

/// <summary>
/// Hears that the game has to end, though its player never closed it: he logs out, shuts down or presses Ctrl+C. A signal tells
/// it, and the window systems, each in its own way. Windows and X11 leave no time after it: there the game saves and ends at once.
/// </summary>
internal sealed class LogOut : IDisposable
{
    private readonly GameWindow _window;
    private readonly PosixSignalRegistration[] _signals;
    private readonly WindowsLogOut? _windows = OperatingSystem.IsWindows() ? new() : null;
    private volatile bool _isSignalled;

    public LogOut(GameWindow window)
    {
        _window = window;
        _signals = Array.ConvertAll([PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, Hear));
        X11LogOut.Watch();
    }

    public bool HasCome => _isSignalled || _window.IsCutOff;

    private void Hear(PosixSignalContext signal)
    {
        // The game saves first and then ends by itself.
        signal.Cancel = true;
        _isSignalled = true;
    }

    public void Dispose()
    {
        Array.ForEach(_signals, signal => signal.Dispose());
        _windows?.Dispose();
    }
}
