namespace Brimvale;

/// <summary>A text that pops when it changes. Setting <see cref="Label.Text"/> changes it silently.</summary>
public sealed class TextLabel(string text = "", float size = 40) : Label(text, size)
{
    private const float NumberPop = 0.15f;
    private const float ForcedPop = 0.2f;
    private const float ChangePop = 0.3f;
    private const float RollSeconds = 0.45f;

    private Vector2 _restScale = Vector2.One;
    private string? _last;
    private double _number = double.NaN;

    /// <summary>Pops when <see cref="SetLabel"/> brings another text than before.</summary>
    public bool animLabel { get; set; }

    public float ScaleStrength { get; set; } = 0.2f;

    public bool HasContent => _last != "";

    public void SetLabel(string labelText)
    {
        if (animLabel && _last != null && _last != labelText && Object.IsActive) Pop(ScaleStrength);
        Write(labelText);
    }

    /// <summary>Pops on every other text, the first included.</summary>
    public void SetLabelAndAnimateOnlyWithChange(string labelText)
    {
        if (_last != labelText && Active) Pop(ChangePop);
        Write(labelText);
    }

    /// <summary>Writes a number. One that was just bought is reached by rolling there from the last one, and swells.</summary>
    public void SetNumber(double number, Func<double, string> write, bool isBought)
    {
        if (number == _number) return;
        var last = _number;
        _number = number;
        if (!isBought || double.IsNaN(last) || !Object.IsActive)
        {
            Motion.Cancel(Object);
            Object.Scale = _restScale;
            Text = write(number);
            return;
        }
        Pop(NumberPop);
        Object.Value(0, 1, RollSeconds, way => Text = write(way == 1 ? number : last + (number - last) * way)).With(Ease.OutCubic);
    }

    public void ForceAnimation() => Pop(ForcedPop);

    protected override void OnCreated() => _restScale = Object.Scale;

    private void Write(string labelText) => Text = _last = labelText;

    private void Pop(float strength)
    {
        Motion.Cancel(Object);
        Object.Resize(_restScale.X + strength, 0.15f).With(Ease.InCubic)
            .Then(() => Object.Resize(_restScale, 0.35f).With(Ease.OutCubic));
    }
}
