using SkiaSharp;

namespace Brimvale;

/// <summary>An animal that hops and complains when it is tapped.</summary>
public sealed class Startled(string voice) : Component, IPointerTarget
{
    private const float Height = 34;
    private const float Seconds = 0.14f;

    /// <summary>Wide enough for a finger.</summary>
    private static readonly SKRect body = new(-44, -66, 44, 22);

    private Vector2? _place;

    Vector2 IPointerTarget.Centre => new(0, -20);

    public bool Contains(Vector2 point) => body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (UI.pressUIElement || !UI.IsGameFree) return;
        var place = _place ??= Object.Position;
        SoundFX.PlaySound(voice);
        Motion.Cancel(Object);
        Object.Move(place - new Vector2(0, Height), Seconds).With(Ease.OutQuad).Then(() => Object.Move(place, Seconds).With(Ease.InQuad));
    }
}
