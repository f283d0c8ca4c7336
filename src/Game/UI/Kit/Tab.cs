namespace Brimvale;

/// <summary>One of several pages; the chosen one is taller and orange.</summary>
public sealed class Tab : Box
{
    private readonly Image _face = new("interface/tab");
    private bool _isChosen;

    public Tab(string name, string text, string? icon, params ReadOnlySpan<ISceneItem?> items) : base(name, items)
    {
        Add(_face);
        Label = Kit.Title("Text", text, 38, TextAlign.Centre);
        Add(new Row("Content", icon == null ? null : Kit.Icon("Icon", icon, 50), Label) { Anchor = Anchor.Fill, Spacing = 10, Along = Along.Centre });
        Height = 92;
        Padding = Margin.Within("interface/tab");
        MinSize = new Vector2(178, 0);
    }

    public LabelBox Label { get; }

    public bool IsChosen
    {
        get => _isChosen;
        set
        {
            _isChosen = value;
            _face.Picture = value ? "interface/tab-chosen" : "interface/tab";
        }
    }
}
