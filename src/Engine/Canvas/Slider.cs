using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A value from 0 to 1 that follows the finger along its box.</summary>
public sealed class Slider : Component, IPointerTarget, IDragTarget
{
    private float _value;

    /// <summary>Kept at the value's place.</summary>
    public Box? Knob { get; init; }

    public ProgressFill? Fill { get; init; }

    /// <summary>By hand or in code.</summary>
    public event Action<float>? Changed;

    /// <summary>The finger has left it.</summary>
    public event Action? Released;

    public float Value
    {
        get => _value;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (_value == value) return;
            _value = value;
            Show();
            Changed?.Invoke(value);
        }
    }

    protected internal override void OnCreated() => Show();

    /// <summary>Also the half of the knob that stands beside the box at its ends.</summary>
    public bool Contains(Vector2 point) => SKRect.Inflate(Box!.Area, (Knob?.Width ?? 0) / 2, 0).Contains(point.X, point.Y);

    public void OnPointerDown(Vector2 position) => Follow(position);

    public void OnPointerUp(Vector2 position) => Released?.Invoke();

    public void OnDrag(Vector2 position, Vector2 step) => Follow(position);

    private void Follow(Vector2 position)
    {
        if (Matrix3x2.Invert(Object.ScreenMatrix, out var inverse)) Value = (Vector2.Transform(position, inverse).X - Box!.Area.Left) / Box.Area.Width;
    }

    private void Show()
    {
        if (Knob != null) Knob.Anchor = Anchor.At(_value, 0.5f);
        if (Fill != null) Fill.Value = _value;
    }
}
