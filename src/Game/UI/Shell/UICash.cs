namespace Brimvale;

/// <summary>An amount that glides to its new value. Stands on a <see cref="Counter"/>.</summary>
public sealed class UICash : Component
{
    private double _shown = double.NaN;
    private double _target;
    private double _written = double.NaN;
    private float _way = 1;

    /// <summary>One over the seconds that a glide takes.</summary>
    public float Speed { get; init; } = 1;

    /// <summary>The first value stands there at once.</summary>
    public void SetValue(double value)
    {
        if (value == _target && !double.IsNaN(_shown)) return;
        _target = value;
        _way = double.IsNaN(_shown) ? 1 : 0;
        if (_way == 1) Show(value);
    }

    protected override void OnFrame()
    {
        if (_way >= 1) return;
        _way = MathF.Min(1, _way + Time.Delta * Speed);
        Show(_way == 1 ? _target : _shown + (_target - _shown) * _way);
    }

    private void Show(double value)
    {
        _shown = value;
        // The text shows hundredths of its unit: an amount that glides by less needs no new one.
        if (_way < 1 && ToolCollection.ReadsAlike(value, _written)) return;
        _written = value;
        ((Counter)Object).Text = ToolCollection.GetNumberString(value);
    }
}
