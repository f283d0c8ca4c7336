using SkiaSharp;

namespace Brimvale;

/// <summary>A box with a text.</summary>
public sealed class LabelBox : Box
{
    public LabelBox(string name, TextLabel label, params ReadOnlySpan<ISceneItem?> items) : base(name, items) => Label = Add(label);

    public TextLabel Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }

    /// <summary>Like <see cref="Text"/>, and pops when <see cref="TextLabel.animLabel"/> is set and the text differs.</summary>
    public void SetLabel(string text) => Label.SetLabel(text);

    public SKColor Color
    {
        get => Label.Color;
        set => Label.Color = value;
    }

    /// <summary>The pictures for <c>&lt;sprite=0&gt;</c> and so on.</summary>
    public LabelBox With(params string[] sprites)
    {
        Label.Sprites = sprites;
        return this;
    }
}
