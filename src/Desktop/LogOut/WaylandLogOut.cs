using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Brimvale.Desktop;

/// <summary>A Wayland desktop hangs up without a word. Whatever is asked of SDL from then on may never return.</summary>
internal sealed unsafe partial class WaylandLogOut
{
    private const short HungUp = 0x10;

    private readonly int _line;

    private WaylandLogOut(int line) => _line = line;

    public bool HasCome
    {
        get
        {
            var state = new LineState(_line, 0, 0);
            return poll(&state, 1, 0) > 0 && (state.Answer & HungUp) != 0;
        }
    }

    /// <summary>Nothing on other desktops.</summary>
    public static WaylandLogOut? Of(SDL_Window* window)
    {
        var display = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_DISPLAY_POINTER, 0);
        return display == 0 ? null : new WaylandLogOut(wl_display_get_fd(display));
    }

    [LibraryImport("libwayland-client.so.0")]
    private static partial int wl_display_get_fd(nint display);

    [LibraryImport("libc")]
    private static partial int poll(LineState* lines, nuint count, int milliseconds);

    private readonly record struct LineState(int Line, short Question, short Answer);
}
