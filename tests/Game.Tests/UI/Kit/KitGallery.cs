using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>Screens made of every piece of the kit, as a builder of screens would write them.</summary>
internal static class KitGallery
{
    public static Box Popup()
    {
        var bar = new Bar("Level", Hue.Gold) { Value = 0.35f, Preview = 0.75f, Text = "+10 levels" };
        var income = new Bar("Income", Hue.Green) { Value = 0.3f, Text = "Income x3", Height = 42 };
        var tile = Kit.ValueTile("Walking", "icons/boot", "Walking time", "2.40 s");
        tile.Add(Kit.Badge("Boost", Hue.Purple, "x2"));
        var yield = Kit.ValueTile("Yield", "icons/coin", "Yield", "48.2K");
        yield.Gain.Text = "+9.6K";
        var levelUp = Kit.PriceButton("LevelUp", "Level up", "icons/coin", "3.1M").MakeLarge();
        var choice = Kit.Switch("Amount", "x1", "x10", "MAX");
        choice.Index = 1;
        return new Box("Popup", new Canvas(), new Wall(Hue.Purple), Kit.Panel("Panel", "Wheat Field 1", Kit.CloseButton(new TouchArea()),
            new Box("Picture", new Ground(Hue.Blue)) { Height = 300 },
            new Row("Progress",
                Kit.Shield("Shield", "<size=25><color=#ffffff>Level</color></size><br>34"),
                new Column("Next", Kit.Text("Caption", "New boost at level 50"), bar) { Grow = 1 },
                Kit.Icon("Prize", "icons/diamond", 90)) { Spacing = 16 },
            new Grid("Values", yield, tile,
                Kit.ValueTile("Work", "icons/clock", "Working time", "1.85 s"),
                Kit.ValueTile("Gold", "icons/gold-sack", "Gold per second", "7.25K")) { Columns = 2, Spacing = new(12, 10) },
            Kit.Tile("Type", true,
                new Box("Field", new Ground(Hue.Gold)) { Size = new(100) },
                new Column("Texts", Kit.Text("Name", "Field type: Wheat", color: new(0xff3d6b1f)), income) { Grow = 1 },
                Kit.Button("Change", Hue.Blue, "Change").Sized(240)),
            choice, levelUp));
    }

    public static Box Screen()
    {
        var screen = Kit.Screen("Quests", "Quests", Hue.Gold, Kit.CloseButton(new TouchArea()),
            Kit.Bubble("Speech", Kit.Text("First", "Splendid! Two quests are done.", 34), Kit.Text("Second", "Take your chests, my friend!", 28, color: Tone.Tan)),
            Quest("Build", Hue.Green, "icons/star", "Build field 5", 5, 5),
            Quest("Thieves", Hue.Pink, "icons/thief", "Fange zehn Spitzbuben auf den Feldern", 7, 10),
            Kit.Section("Boosters", "Gold boosters", Kit.Title("Rest", "<sprite=0> New ones in 42:10", 30, color: Tone.Gold).With("icons/hourglass")),
            new Grid("Shelf", Offer("Small", Hue.Orange, "icons/booster-gold", "x4", "90"), Offer("Middle", Hue.Purple, "icons/booster-purple", "x10", "25"),
                Offer("Large", Hue.Green, "icons/booster-green", "x20", "40")) { Columns = 3, Spacing = new(12, 12) },
            Knight(false), Knight(true),
            Setting("Music", "icons/music", true), Setting("Sound effects", "icons/sound", false),
            Kit.LockedCard("Locked", Kit.Portrait("Portrait", Hue.Grey, "icons/lock"),
                new Column("Texts", Kit.Title("Name", "Sir Rowan"), Kit.Text("Why", "Hire the knight above first", 28, color: Tone.Ink)) { Grow = 1 }));
        screen.Head.Add(Kit.Counter("Gold", "icons/coin", "482.7M"));
        screen.Head.Add(Kit.Counter("Diamonds", "icons/diamond", "1,250"));
        var normal = Kit.Tab("Normal", "Normal", "icons/flask");
        normal.IsChosen = true;
        screen.AddFoot(190, new Row("Buttons", Kit.Button("Wizard", Hue.Blue, "Wizard"), Kit.Button("Knights", Hue.Orange, "Knights", Kit.Icon("Icon", "icons/swords", 54)),
            normal, Kit.Tab("Epic", "Epic", "icons/crown"), Kit.RoundButton("Skill", Hue.Purple, "icons/bolt")) { Spacing = 16, Along = Along.Centre, Anchor = Anchor.Fill });
        return screen;
    }

    /// <summary>Pieces that stand in the world, small beside a figure, and those that the player writes in and drags.</summary>
    public static Box Rest()
    {
        var slider = Kit.Slider("Volume", out var volume);
        volume.Value = 0.6f;
        var empty = Kit.Input("Empty", "Your name", out _);
        var written = Kit.Input("Written", "", out var input);
        input.Text = "Robin <of> Brimvale";
        var shown = new Opened(input);
        return new Box("Rest", new Canvas(), new Wall(Hue.Green), shown,
            new Column("Column", Kit.Panel("Panel", "Konstruktionsverbesserungsvorschlag", Kit.CloseButton(), slider, empty, written,
                Kit.Paragraph("Long", "Eine Siedlungserweiterungsgenehmigung kostet <b>12 Mio.</b> Gold und dauert <color=#36a02f>drei Stunden</color>.", 36),
                Kit.Button("Long", Hue.Green, "Handelsabkommen unterzeichnen").Sized(420)),
                new Box("Space") { Height = 40 },
                Kit.DarkPanel("Boss", Kit.Icon("Icon", "icons/skull", 70), Kit.Bar("Life", Hue.Red).Growing(), Kit.Title("Time", "0:24", 44, color: Tone.Gold)),
                new Box("Figure",
                    new SceneObject("Loose", new Label("+12.4K <sprite=0>", 60) { Sprites = ["icons/coin"], Style = TextStyle.Outlined with { Color = Tone.Gold } })
                    { Scale = new(0.66f), Rotation = -8 }) { Height = 120 }));
    }

    private sealed class Opened(TextInput input) : Component
    {
        protected override void OnStarted() => input.Begin();
    }

    private static Row Quest(string name, Hue hue, string icon, string title, int done, int all)
    {
        var bar = Kit.Bar("Progress", done == all ? Hue.Green : Hue.Gold);
        (bar.Value, bar.Text, bar.Height) = (done / (float)all, $"{done} / {all}", 44);
        return Kit.ListRow(name, Kit.Portrait("Portrait", hue, icon),
            new Column("Column", Kit.Title("Title", title, 36), bar, Kit.Text("Reward", "Reward <sprite=0> <color=#5a2e2a>6.2M</color>", 28, color: Tone.Tan).With("world/chest-silver")) { Spacing = 2 },
            Kit.Button("Claim", done == all ? Hue.Green : Hue.Grey, "Claim", done == all ? Kit.Alert() : null).Sized(250));
    }

    private static Row Knight(bool isDear)
    {
        var bar = Kit.Bar("Progress", Hue.Blue);
        (bar.Value, bar.Preview, bar.Text, bar.Height) = (0.04f, 0.14f, "1 / 25", 42);
        var price = Kit.PriceButton("LevelUp", "Level +10", "icons/coin", isDear ? "940M" : "8.9M");
        price.IsTooDear = isDear;
        return Kit.ListRow("Knight", Kit.Portrait("Portrait", Hue.Pink, "characters/knight-2", Kit.Plate("Level", "Lv 76"), Kit.Badge("Skill", Hue.Purple, "3")),
            new Column("Column", Kit.Title("Name", "Dame Tilda"), Kit.Text("Power", "<sprite=0> 312K <color=#1f8fe0>+22K</color>", 36).With("icons/swords"), bar) { Spacing = 2 }, price);
    }

    private static Row Setting(string name, string icon, bool isOn)
    {
        var box = Kit.Toggle("Toggle", out var toggle);
        toggle.IsOn = isOn;
        return Kit.ListRow(name, Kit.Portrait("Portrait", Hue.Blue, icon), new Column("Column", Kit.Title("Name", name), Kit.Text("What", "Lute, flute and drums", 28, color: Tone.Tan)), box);
    }

    private static Column Offer(string name, Hue hue, string icon, string effect, string price) =>
        Kit.Offer(name, hue, icon, Kit.Title("Effect", effect, 42, TextAlign.Centre, Tone.Gold),
            Kit.Button("Buy", Hue.Green, price, Kit.Icon("Icon", "icons/diamond", 44)), Kit.Badge("Time", Hue.Purple, "10 min"));
}
