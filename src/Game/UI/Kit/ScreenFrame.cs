namespace Brimvale;

/// <summary>
/// A whole screen over the game: wall, cloth with counters, title, close button, and a list that scrolls when it is longer than
/// the window. Stands at the root of its scene.
/// </summary>
public sealed class ScreenFrame : Box
{
    private const float HeadHeight = 140;
    private const float WidestContent = 1080;

    public ScreenFrame(string name, string title, Hue wall, Box? close, params ReadOnlySpan<ISceneItem?> content) : base(name)
    {
        Add(new Canvas());
        Add(new Wall(wall));
        // Touches between the parts don't reach the game behind.
        Add(new TouchArea());
        Content = new Columns("Content", content) { Spacing = 16, Padding = new Margin(24, 128, 24, 40) };
        Scroll = new ScrollArea();
        View = Add(new Box("View", Scroll, Content) { Anchor = Anchor.Fill, Margin = new Margin(0, HeadHeight, 0, 0) });
        Add(new Box("Cloth", new Cloth()) { Anchor = Anchor.FillTop, Height = HeadHeight });
        Head = new Row("Head") { Anchor = Anchor.Fill, Spacing = 24 };
        var head = Add(new Box("Top", Head) { Anchor = Anchor.FillTop, Height = 126, Padding = new Margin(20, 4, 20, 0), MaxSize = new(WidestContent, 126) });
        Ribbon = Add(Kit.Ribbon(title));
        Ribbon.Position = new Vector2(0, 188);
        if (close == null) return;
        close.Anchor = Anchor.MiddleRight;
        head.Add(close);
    }

    /// <summary>For counters, at the top left.</summary>
    public Row Head { get; }

    public LabelBox Ribbon { get; }

    /// <summary>The list, from top to bottom; in a wide window in several columns.</summary>
    public Columns Content { get; }

    public ScrollArea Scroll { get; }

    /// <summary>Where the list is seen; give it a lower margin when a foot stands below.</summary>
    public Box View { get; }

    /// <summary>Shows in the head what the player has of these.</summary>
    public void AddCounters(params ReadOnlySpan<CurrencyType> currencies)
    {
        foreach (var currency in currencies) Head.Add(CurrencyCounter.Build(currency));
    }

    /// <summary>Puts a bar with the given content along the lower edge.</summary>
    public Box AddFoot(float height, params ReadOnlySpan<ISceneItem?> items)
    {
        View.Margin = View.Margin with { Bottom = height };
        var content = new Box("Content", items) { Anchor = Anchor.Fill, MaxSize = new(WidestContent, height), Padding = new Margin(24, 12, 24, 24) };
        return Add(new Box("Foot", new Cloth(isBelow: true), new TouchArea(), content) { Anchor = Anchor.FillBottom, Height = height });
    }
}
