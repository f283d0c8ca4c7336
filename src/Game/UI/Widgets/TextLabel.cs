namespace Brimvale;

/// <summary>A text that pops when it changes. Setting <see cref="Label.Text"/> changes it silently.</summary>
public sealed class TextLabel(string text = "", float size = 40) : Label(text, size)
{
    private const float ForcedPop = 0.2f;
    private const float ChangePop = 0.3f;

    private Vector2 _restScale = Vector2.One;
    private string? _last;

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
