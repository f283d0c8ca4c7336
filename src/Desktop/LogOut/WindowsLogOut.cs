using System.Runtime.InteropServices;

namespace Brimvale.Desktop;

/// <summary>Windows sends each window a message, and ends the program as soon as it is answered. So the game ends before.</summary>
internal sealed unsafe partial class WindowsLogOut : IDisposable
{
    private const int SentMessages = 4;
    private const uint EndSession = 0x16;

    private readonly nint _hook = SetWindowsHookExW(SentMessages, &Hear, 0, GetCurrentThreadId());

    [UnmanagedCallersOnly]
    private static nint Hear(int code, nint sender, SentMessage* message)
    {
        // The player may have thought better of it.
        if (code >= 0 && message->Kind == EndSession && message->IsEnding != 0) Runtime.Current.Quit();
        return CallNextHookEx(0, code, sender, message);
    }

    public void Dispose() => _ = UnhookWindowsHookEx(_hook);

    [LibraryImport("user32")]
    private static partial nint SetWindowsHookExW(int kind, delegate* unmanaged<int, nint, SentMessage*, nint> hook, nint module, uint thread);

    [LibraryImport("user32")]
    private static partial nint CallNextHookEx(nint hook, int code, nint sender, SentMessage* message);

    [LibraryImport("user32")]
    private static partial int UnhookWindowsHookEx(nint hook);

    [LibraryImport("kernel32")]
    private static partial uint GetCurrentThreadId();

    private readonly record struct SentMessage(nint Detail, nint IsEnding, uint Kind, nint Window);
}
