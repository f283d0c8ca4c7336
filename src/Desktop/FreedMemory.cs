using System.Runtime.InteropServices;
using SkiaSharp;

namespace Brimvale.Desktop;

/// <summary>Lets the memory of pictures and screens that are gone go back to the system, which would else stay with the process.</summary>
public static partial class FreedMemory
{
    private const int MapThreshold = -3;
    private const int Arenas = -8;

    /// <summary>Letters are kept for so many sizes; text that grows or shrinks would leave hundreds.</summary>
    private const int TextSizes = 64;

    /// <summary>Larger than this is given back at once: nearly all pixels are.</summary>
    private const int Large = 128 << 10;

    /// <summary>What is smaller lies between other things, and is given back so often.</summary>
    private static readonly TimeSpan often = TimeSpan.FromSeconds(20);

    /// <summary>So much is made anew before objects are looked through for what is gone. In play that takes minutes.</summary>
    private const long Garbage = 16 << 20;

    private static readonly Timer giving = new(static _ => GiveBack());

    private static bool _trims;
    private static long _made;

    /// <summary>Before the first picture is made.</summary>
    public static void Prepare()
    {
        SKGraphics.SetFontCacheCountLimit(TextSizes);
        giving.Change(often, often);
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            _ = mallopt(MapThreshold, Large);
            _ = mallopt(Arenas, 2);
            // Fails here where the library doesn't know it.
            _ = malloc_trim(0);
            _trims = true;
        }
        catch (EntryPointNotFoundException)
        {
            // Another C library, which gives back by itself.
        }
        catch (DllNotFoundException)
        {
        }
    }

    private static void GiveBack()
    {
        if (_trims) _ = malloc_trim(0);
        var made = GC.GetTotalAllocatedBytes();
        if (made - _made < Garbage) return;
        _made = made;
        // Beside the game, which goes on.
        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
    }

    [LibraryImport("libc")]
    private static partial int mallopt(int parameter, int value);

    [LibraryImport("libc")]
    private static partial int malloc_trim(nint kept);
}
