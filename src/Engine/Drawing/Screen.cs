using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>The window's picture: its size in pixels and how objects come onto it.</summary>
public sealed class Screen(int width, int height)
{
    private const float DefaultSize = 11.1f;

    public int Width { get; private set; } = width;

    public int Height { get; private set; } = height;

    public float Aspect => Width / (float)Height;

    /// <summary>Somebody has looked at the game: it was drawn.</summary>
    internal bool IsSeen { get; set; }

    /// <summary>The card that draws the game, if any: its pictures lie there.</summary>
    internal GRContext? Gpu { get; set; }

    /// <summary>Nothing moves fast just now: a processor that draws may show every second picture only.</summary>
    public bool IsCalm { get; set; }

    /// <summary>Through which the world is seen.</summary>
    public Camera? Camera { get; internal set; }

    /// <summary>After the window changed its size.</summary>
    public event Action? Resized;

    public void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width == Width && height == Height)) return;
        (Width, Height) = (width, height);
        Resized?.Invoke();
    }

    /// <summary>From the surroundings of the object's root to pixels of the window.</summary>
    public Matrix3x2 ViewOf(SceneObject item)
    {
        while (item.Parent != null) item = item.Parent;
        return item.Get<IView>()?.ViewMatrix ?? WorldView;
    }

    /// <summary>From the world's design pixels to pixels of the window.</summary>
    public Matrix3x2 WorldView
    {
        get
        {
            var camera = Camera.Live();
            var scale = Height / (2 * (camera?.Size ?? DefaultSize) * SceneObject.PixelsPerUnit);
            var centre = (camera?.Object.RootMatrix.Translation ?? Vector2.Zero) + (camera?.Sway ?? Vector2.Zero);
            return Matrix3x2.CreateTranslation(-centre) * Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(Width / 2f, Height / 2f);
        }
    }

    /// <summary>The place in the world, in units, under a pixel of the window.</summary>
    public Vector2 ToWorld(Vector2 pixel)
    {
        Matrix3x2.Invert(WorldView, out var inverse);
        var place = Vector2.Transform(pixel, inverse);
        return new Vector2(place.X, -place.Y) / SceneObject.PixelsPerUnit;
    }

    /// <summary>The pixel of the window over a place in the world.</summary>
    public Vector2 ToPixel(Vector2 place) => Vector2.Transform(new Vector2(place.X, -place.Y) * SceneObject.PixelsPerUnit, WorldView);
}

/// <summary>A root object's component that puts everything below it onto the window in its own way, in front of the world.</summary>
public interface IView
{
    Matrix3x2 ViewMatrix { get; }
}

/// <summary>Looks at the world from its object's place. The last one that is switched on counts.</summary>
public class Camera : Component
{
    private double _shakesUntil;
    private float _seconds = 1;
    private float _strength;

    /// <summary>World units from the middle of the picture to its upper edge.</summary>
    public float Size { get; set; } = 11.1f;

    /// <summary>How far a blow still throws the picture, in design pixels.</summary>
    internal Vector2 Sway
    {
        get
        {
            var left = (float)(_shakesUntil - Time.Now);
            if (left <= 0) return Vector2.Zero;
            var strength = _strength * left / _seconds;
            return new Vector2(MathF.Sin(left * 90), MathF.Cos(left * 71)) * strength;
        }
    }

    /// <summary>Lets the world tremble under a heavy blow; the interface stands still.</summary>
    public void Shake(float pixels = 14, float seconds = 0.3f) => (_strength, _seconds, _shakesUntil) = (pixels, seconds, Time.Now + seconds);

    protected internal override void OnEnabled() => Runtime.Current.Screen.Camera = this;

    protected internal override void OnDisabled()
    {
        if (Runtime.Current.Screen.Camera == this) Runtime.Current.Screen.Camera = null;
    }
}
