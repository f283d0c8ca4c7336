using static SDL.SDL3;

namespace Brimvale.Desktop;

/// <summary>The system's own clipboard.</summary>
public sealed class WindowClipboard : Clipboard
{
    public override bool Copy(string text) => base.Copy(text) && SDL_SetClipboardText(text);
}
