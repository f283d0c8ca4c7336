namespace Brimvale;

/// <summary>An amount in a dark pill; the picture is larger than the pill and covers its left end.</summary>
public sealed class Counter : Box
{
    public Counter(string name, string icon, string text, params ReadOnlySpan<ISceneItem?> items) : base(name, items)
    {
        Add(new Box("Pill", new Image("interface/counter")) { Anchor = Anchor.FillMiddle, Height = 76, Margin = new Margin(18, 0, 0, 0) });
        Icon = Add(new Box("Icon", new Image(icon)) { Size = new(88), Anchor = Anchor.MiddleLeft });
        Label = Kit.Title("Text", text, 46, TextAlign.Centre);
        Label.Anchor = Anchor.Fill;
        Label.Margin = new Margin(92, 0, 24, 0);
        Add(Label);
        Size = new Vector2(350, 90);
    }

    /// <summary>Where coins fly to.</summary>
    public Box Icon { get; }

    public LabelBox Label { get; }

    public string Text
    {
        get => Label.Text;
        set => Label.Text = value;
    }
}
