using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using static SDL.SDL3;

namespace Brimvale.Desktop;

/// <summary>Asks the desktop for its dialog, which may answer on any thread and at any time.</summary>
public sealed unsafe class WindowFolderPicker(GameWindow window) : FolderPicker
{
    public override bool IsAvailable => true;

    public override void Choose(Action<string> chosen, Action failed)
    {
        var game = SynchronizationContext.Current!;
        var call = GCHandle.Alloc((Action<string?>)(folder => game.Post(_ =>
        {
            if (folder == null) failed();
            else chosen(folder);
        }, null)));
        SDL_ShowOpenFolderDialog(&OnChosen, GCHandle.ToIntPtr(call), window.Handle, (byte*)null, false);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnChosen(nint call, byte** folders, int filter)
    {
        var handle = GCHandle.FromIntPtr(call);
        var answer = (Action<string?>)handle.Target!;
        handle.Free();
        // No list is an error, an empty one a player who thought better of it.
        if (folders == null)
        {
            Log.Warning($"The system has no dialog for folders: {SDL_GetError()}");
            answer(null);
        }
        else if (folders[0] != null && Marshal.PtrToStringUTF8((nint)folders[0]) is { } folder) answer(folder);
    }
}
