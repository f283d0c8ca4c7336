namespace Brimvale;

public static partial class Kit
{
    /// <summary>A popup's window: golden frame, paper, the title on a ribbon, the content from top to bottom.</summary>
    public static Panel Panel(string name, string title, Box? close, params ReadOnlySpan<ISceneItem?> content) => new(name, title, close, content);

    /// <summary>A whole screen: title, close button and a scrolling list. The wall's colour tells screens apart.</summary>
    public static ScreenFrame Screen(string name, string title, Hue wall, Box? close, params ReadOnlySpan<ISceneItem?> content) =>
        new(name, title, wall, close, content);

    /// <summary>The red ribbon with a title.</summary>
    public static LabelBox Ribbon(string title) =>
        new("Ribbon", new TextLabel(title, 58), new Image("interface/ribbon"))
        {
            Height = 124, MinSize = new(640, 0), MaxSize = new(900, 124), Padding = Margin.Within("interface/ribbon"), Floats = true, Anchor = Anchor.Top, Hold = new(0.5f),
        };

    /// <summary>One row of a list, from left to right on a card.</summary>
    public static Row Card(string name, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new Image("interface/card"), .. items]) { Padding = Margin.Within("interface/card"), Spacing = 20 };

    /// <summary>Like <see cref="Card"/>, for what isn't open yet.</summary>
    public static Row LockedCard(string name, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new Image("interface/card-locked"), .. items]) { Padding = Margin.Within("interface/card-locked"), Spacing = 20 };

    /// <summary>The usual list row: picture, texts below each other, what can be done.</summary>
    public static Row ListRow(string name, Box picture, Column texts, params ReadOnlySpan<ISceneItem?> actions)
    {
        texts.Grow = 1;
        return Card(name, [picture, texts, .. actions]);
    }

    /// <summary>Goods on a card: picture, what one gets, and the button that buys it.</summary>
    public static Column Offer(string name, Hue hue, string picture, LabelBox gain, Button buy, params ReadOnlySpan<ISceneItem?> items)
    {
        (gain.Anchor, gain.Margin, gain.Floats) = (Anchor.Bottom, new Margin(8, 4), true);
        var ground = new Box("Picture", new Ground(hue), new Box("Image", new Image(picture)) { Anchor = Anchor.Fill, Margin = new Margin(20, 12, 20, 44) }, gain) { Height = 180 };
        return new Column(name, [new Image("interface/card"), ground, buy, .. items]) { Padding = new Margin(12, 12, 12, 26), Spacing = 2 };
    }

    /// <summary>A quiet ground on paper; green for what is special.</summary>
    public static Row Tile(string name, bool isGreen, params ReadOnlySpan<ISceneItem?> items)
    {
        var picture = isGreen ? "interface/tile-green" : "interface/tile";
        return new Row(name, [new Image(picture), .. items]) { Padding = new Margin(22, 14, 18, 14), Spacing = 16 };
    }

    /// <summary>A value with its picture and caption on a tile.</summary>
    public static ValueTile ValueTile(string name, string icon, string caption, string value = "") => new(name, icon, caption, value);

    /// <summary>A picture on a sunny ground, square unless told otherwise. Faces bring their own ground, and their hats stick out above.</summary>
    public static Box Portrait(string name, Hue hue, string picture, params ReadOnlySpan<ISceneItem?> items) => IsFace(picture)
        ? new(name, [new Image(picture) { SticksOut = true }, .. items]) { Size = new(140) }
        : new(name, [new Ground(hue), new Box("Picture", new Image(picture)) { Anchor = Anchor.Fill, Margin = 14 }, .. items]) { Size = new(140) };

    internal static bool IsFace(string picture) =>
        picture.StartsWith("icons/face-", StringComparison.Ordinal) || picture.StartsWith("icons/fighter-", StringComparison.Ordinal);

    /// <summary>Turning rays between a <see cref="Ground"/> and what stands on it, from the middle unless told otherwise.</summary>
    public static Box Sunlight(float radius, Anchor? middle = null) =>
        new("Window", new Group { Clips = true }, new Box("Light", new Sunrays { Radius = radius }) { Anchor = middle ?? Anchor.Centre, Floats = true })
        { Anchor = Anchor.Fill, Margin = 8 };

    /// <summary>A wide sunny stage for the head of a popup. Its actors count from the middle, the floor lies 130 below; see <see cref="Actor"/> and <see cref="Thing"/>.</summary>
    public static Box Stage(string name, Hue hue, params ReadOnlySpan<ISceneItem?> actors) =>
        new(name, [new Ground(hue), Sunlight(560), .. actors]) { Height = 330 };

    /// <summary>Somebody who moves, as tall as in the drawings at size 1.</summary>
    public static SceneObject Actor(string figure, float x, float size, string clip = "idle", float y = 130) =>
        StartScene.Person(new Figure(figure), x, y, size, clip);

    /// <summary>A picture that floats a little.</summary>
    public static SceneObject Thing(string picture, float x, float y, float size = 1) =>
        new(picture, new Sprite(picture), new Bobbing(5, 3, x)) { Position = new(x, y), Scale = new(size) };

    /// <summary>A dark plate low on a portrait: "Lv 58".</summary>
    public static LabelBox Plate(string name, string text) =>
        new(name, new TextLabel(text, 28) { Style = TextStyle.Plain with { Color = Tone.Gold } }, new Image("interface/counter"))
        { Height = 44, Padding = new Margin(18, 0), Anchor = Anchor.Bottom, Position = new(0, 2), Floats = true };

    /// <summary>A dark ground for values over the scene or on a dark screen.</summary>
    public static Row DarkPanel(string name, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new Image("interface/dark-panel"), .. items]) { Padding = new Margin(28, 18), Spacing = 18 };

    /// <summary>What somebody says.</summary>
    public static Column Bubble(string name, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new Image("interface/bubble"), .. items]) { Padding = new Margin(32, 22, 32, 46), Spacing = 0 };

    /// <summary>The head of a group of cards. More items stand at its right end.</summary>
    public static Row Section(string name, string title, params ReadOnlySpan<ISceneItem?> items) =>
        new(name, [new Strip(), Title("Title", title, 34), new Box("Room") { Grow = 1 }, .. items]) { Height = 64, Padding = new Margin(36, 0, 24, 6), Spacing = 10 };

    /// <summary>A level on a dark plate.</summary>
    public static LabelBox LevelSign(string name) =>
        new(name, new TextLabel("", 46) { Style = TextStyle.Outlined with { Color = Tone.Gold } }, new Image("interface/dark-panel"))
        { Size = new(112, 112), Padding = new Margin(8) };

    /// <summary>The number of a field on a red shield.</summary>
    public static LabelBox Shield(string name, string text) =>
        new(name, new TextLabel(text, 46) { Style = TextStyle.Outlined with { Color = Tone.Gold } }, new Image("interface/shield-badge"))
        { Size = new(102, 128), Padding = Margin.Within("interface/shield-badge") };
}
