using System.Runtime.InteropServices;

namespace Brimvale.Desktop;

/// <summary>Hears when the system wants the game to end: at log-out and shutdown, or by Ctrl+C.</summary>
internal sealed class EndSignals : IDisposable
{
    private readonly PosixSignalRegistration[] _signals;
    private volatile bool _heard;

    public EndSignals() =>
        _signals = Array.ConvertAll([PosixSignal.SIGTERM, PosixSignal.SIGINT, PosixSignal.SIGHUP], signal => PosixSignalRegistration.Create(signal, Hear));

    public bool Heard => _heard;

    private void Hear(PosixSignalContext signal)
    {
        // The game saves first and then ends by itself.
        signal.Cancel = true;
        _heard = true;
    }

    public void Dispose() => Array.ForEach(_signals, signal => signal.Dispose());
}
