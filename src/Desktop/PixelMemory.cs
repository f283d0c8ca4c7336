using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brimvale.Desktop;

/// <summary>Lets the memory of pictures that are gone go back to the system. Some Linux systems would keep it for the process.</summary>
public static partial class PixelMemory
{
    private const int MapThreshold = -3;
    private const int Arenas = -8;

    /// <summary>Letters are kept for so many sizes; text that grows or shrinks would leave hundreds.</summary>
    private const int TextSizes = 64;

    /// <summary>Larger than this is given back at once: nearly all pixels are.</summary>
    private const int Large = 128 << 10;

    /// <summary>What is smaller lies between other things, and is given back so often.</summary>
    private static readonly TimeSpan often = TimeSpan.FromSeconds(20);

    private static readonly Timer giving = new(static _ => _ = malloc_trim(0));

    /// <summary>Before the first picture is made.</summary>
    public static void Prepare()
    {
        SKGraphics.SetFontCacheCountLimit(TextSizes);
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = mallopt(MapThreshold, Large);
            _ = mallopt(Arenas, 2);
            // Fails here where the library doesn't know it.
            _ = malloc_trim(0);
            giving.Change(often, often);
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which gives back by itself.
        }
        catch (DllNotFoundException)
        {
        }
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint kept);
}
