using System.Runtime.InteropServices;

namespace Brimvale.Engine;

/// <summary>
/// Room for samples on their way to a sound. A tune takes 40 MB of it for a second; the system gets them back at once, where the
/// garbage collector would keep them for the game.
/// </summary>
internal sealed unsafe class Scratch(int length) : IDisposable
{
    private float* _samples = (float*)NativeMemory.AllocZeroed((nuint)length, sizeof(float));

    public Span<float> Samples => new(_samples, length);

    public void Dispose()
    {
        NativeMemory.Free(_samples);
        _samples = null;
    }
}
