namespace Brimvale;

/// <summary>A popup's window. It is as high as its content.</summary>
public sealed class Panel : Box
{
    public Panel(string name, string title, Box? close, params ReadOnlySpan<ISceneItem?> content) : base(name)
    {
        Add(new Image("interface/panel"));
        Padding = new Margin(48, 92, 48, 78);
        Width = 950;
        Content = Add(new Column("Content", content) { Anchor = Anchor.Fill, Spacing = 20 });
        Ribbon = Add(Kit.Ribbon(title));
        Ribbon.Position = new Vector2(0, -84);
        // Leaves the close button free.
        Ribbon.MaxSize = new Vector2(760, 124);
        if (close == null) return;
        close.Anchor = Anchor.TopRight;
        close.Floats = true;
        close.Position = new Vector2(70, -110);
        Add(close);
    }

    public Column Content { get; }

    public LabelBox Ribbon { get; }

    public string Title
    {
        get => Ribbon.Text;
        set => Ribbon.Text = value;
    }
}

/// <summary>A caption and its value; a gain beside it when something would change.</summary>
public sealed class ValueTile : Box
{
    public ValueTile(string name, string icon, string caption, string value) : base(name)
    {
        Caption = Kit.Text("Caption", caption, 28, color: Tone.Tan);
        Value = Kit.Text("Value", value, 44);
        Gain = Kit.Text("Gain", "", 34, color: Tone.Green);
        Add(new Image("interface/tile"));
        Add(new Row("Content",
            Kit.Icon("Icon", icon, 68),
            new Column("Texts", Caption, new Row("Values", Value, Gain) { Spacing = 14 }) { Grow = 1, Spacing = -6 })
        { Anchor = Anchor.Fill, Spacing = 18 });
        Padding = new Margin(22, 8, 16, 8);
        Height = 118;
    }

    public LabelBox Caption { get; }

    public LabelBox Value { get; }

    public LabelBox Gain { get; }

    /// <summary>A rate and what would be added to it. A bought one rolls.</summary>
    public void ShowRate(double value, double gain, bool isBought)
    {
        Value.Label.SetNumber(value, ToolCollection.GetRateString, isBought);
        Gain.Text = "+" + ToolCollection.GetRateString(gain);
    }
}
