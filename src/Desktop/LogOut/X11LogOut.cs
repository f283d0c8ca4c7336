using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Brimvale.Desktop;

/// <summary>The X window system goes first, and its library ends the program as soon as it notices. So the game ends before.</summary>
internal static unsafe partial class X11LogOut
{
    private const string Library = "libX11.so.6";

    public static void Watch()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad(Library, out _)) XSetIOErrorHandler(&Hear);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Hear(nint display)
    {
        if (Runtime.Exists) Runtime.Current.Quit();
        return 0;
    }

    [LibraryImport(Library)]
    private static partial nint XSetIOErrorHandler(delegate* unmanaged[Cdecl]<nint, int> handler);
}
