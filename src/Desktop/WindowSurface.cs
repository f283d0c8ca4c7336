using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Brimvale.Desktop;

/// <summary>What Skia draws on to reach the window: the graphics card, or memory that is copied when there is none.</summary>
internal abstract unsafe class WindowSurface : IDisposable
{
    private SKSurface? _surface;
    private int _width;
    private int _height;

    public virtual GRContext? Gpu => null;

    /// <summary>Names by which a processor answers that plays the graphics card. Plain memory is steadier then, and needs half of it.</summary>
    private static readonly string[] processors = ["llvmpipe", "softpipe", "swrast", "software", "swiftshader", "gdi generic"];

    /// <summary>What a Linux system calls its graphics cards; a virtual machine may have others.</summary>
    private static readonly string[] cards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg", "/dev/mali0", "/dev/kgsl-3d0"];

    /// <summary>Merely asking a system without a card for one loads 60 MB of a compiler that would play it.</summary>
    public static bool MayHaveCard { get; } = !OperatingSystem.IsLinux() || Array.Exists(cards, Path.Exists);

    public static WindowSurface Create(SDL_Window* window)
    {
        var context = MayHaveCard ? SDL_GL_CreateContext(window) : null;
        var isProcessor = !MayHaveCard || (context != null && IsProcessor());
        if (context != null && !isProcessor)
        {
            // Skia asks for an entry of another system first, which some drivers answer with a crash.
            using var entries = GRGlInterface.Create(name => name.StartsWith("egl", StringComparison.Ordinal) ? 0 : SDL_GL_GetProcAddress(name));
            if (entries != null && GRContext.CreateGl(entries) is { } gpu) return new GlSurface(window, context, gpu);
        }
        if (context != null) SDL_GL_DestroyContext(context);
        // Or SDL would hand each finished picture to the card that the processor plays.
        if (isProcessor) SDL_SetHint("SDL_FRAMEBUFFER_ACCELERATION", "0");
        var renderer = SDL_CreateRenderer(window, isProcessor ? "software" : null);
        if (renderer == null) throw new CannotBeginException($"Brimvale can't draw on this screen: {SDL_GetError()}");
        // On Wayland SDL would draw once more before it waits for the screen, and wait for ever when the desktop goes meanwhile.
        if (SDL_GetCurrentVideoDriver() != "wayland") SDL_SetRenderVSync(renderer, 1);
        // The window may have been made anew, and then partly beyond the screen's edge.
        SDL_SetWindowPosition(window, (int)SDL_WINDOWPOS_CENTERED, (int)SDL_WINDOWPOS_CENTERED);
        return new MemorySurface(renderer);
    }

    private static bool IsProcessor()
    {
        const uint renderer = 0x1F01;
        var ask = (delegate* unmanaged[Cdecl]<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        var name = ask == null ? null : Marshal.PtrToStringUTF8((nint)ask(renderer));
        return name != null && Array.Exists(processors, part => name.Contains(part, StringComparison.OrdinalIgnoreCase));
    }

    public SKSurface For(int width, int height)
    {
        if (_surface != null && (_width, _height) == (width, height)) return _surface;
        _surface?.Dispose();
        (_width, _height) = (width, height);
        return _surface = Make(width, height);
    }

    protected abstract SKSurface Make(int width, int height);

    public abstract void Show();

    public virtual void Dispose()
    {
        _surface?.Dispose();
        GC.SuppressFinalize(this);
    }

    private sealed class GlSurface : WindowSurface
    {
        private const uint Rgba8 = 0x8058;

        /// <summary>The card lets go of what no picture has used for so many seconds: screens that were closed, old texts.</summary>
        private const int UnusedSeconds = 20;
        private readonly SDL_Window* _window;
        private readonly SDL_GLContextState* _context;
        private readonly GRContext _gpu;
        private GRBackendRenderTarget? _target;
        private long _lastPurge = Environment.TickCount64;

        public GlSurface(SDL_Window* window, SDL_GLContextState* context, GRContext gpu)
        {
            _window = window;
            _context = context;
            _gpu = gpu;
            SDL_GL_SetSwapInterval(1);
        }

        public override GRContext Gpu => _gpu;

        protected override SKSurface Make(int width, int height)
        {
            _target?.Dispose();
            _target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            return SKSurface.Create(_gpu, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new CannotBeginException("Brimvale can't draw on this graphics card.");
        }

        public override void Show()
        {
            if (Environment.TickCount64 - _lastPurge > UnusedSeconds * 1000)
            {
                _lastPurge = Environment.TickCount64;
                _gpu.PurgeUnusedResources(UnusedSeconds * 1000);
            }
            SDL_GL_SwapWindow(_window);
        }

        public override void Dispose()
        {
            base.Dispose();
            _target?.Dispose();
            _gpu.Dispose();
            SDL_GL_DestroyContext(_context);
        }
    }

    private sealed class MemorySurface(SDL_Renderer* renderer) : WindowSurface
    {
        private SDL_Texture* _texture;

        protected override SKSurface Make(int width, int height)
        {
            if (_texture != null) SDL_DestroyTexture(_texture);
            _texture = SDL_CreateTexture(renderer, SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, width, height);
            return SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        }

        public override void Show()
        {
            using var pixels = _surface!.PeekPixels();
            SDL_UpdateTexture(_texture, null, pixels.GetPixels(), pixels.RowBytes);
            SDL_RenderTexture(renderer, _texture, null, null);
            SDL_RenderPresent(renderer);
        }

        public override void Dispose()
        {
            base.Dispose();
            SDL_DestroyRenderer(renderer);
        }
    }
}
