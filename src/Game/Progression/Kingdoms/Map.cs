namespace Brimvale;

/// <summary>The kingdoms in the sea, from the first below to the last above, and what leads to the next one.</summary>
public sealed class Map : LayerBase
{
    private const float Breadth = 1032;
    private const float Height = 1330;
    private const float LongestStretch = 1.45f;
    private const float FootHeight = 270;

    private readonly Box _islands = new("Islands") { Size = new(Breadth, Height) };
    private readonly LabelBox _hint = Kit.Title("Hint", "", 40, TextAlign.Centre, Tone.Gold);
    private readonly Button _anew = Kit.Button("Anew", Hue.Blue, ContentData.getLabelText("Outro_Anew"), new ButtonCallback(PopupStartAnew.Ask) { StaysEnabled = true });
    private Box _foot = null!;

    /// <summary>How much longer the way is in a long window.</summary>
    private float _stretch;

    /// <summary>The island whose key the player has.</summary>
    public Component? Open { get; private set; }

    protected override void OnCreated() => Runtime.Current.Screen.Resized += Spread;

    protected override void OnDestroyed() => Runtime.Current.Screen.Resized -= Spread;

    /// <summary>The islands take what room the window has.</summary>
    private void Spread()
    {
        var stretch = Math.Clamp((Height + Object.Get<Canvas>()!.Size.Y - Canvas.Reference.Y) / Height, 1, LongestStretch);
        if (stretch == _stretch) return;
        (_stretch, _islands.Height) = (stretch, Height * stretch);
        Boot();
    }

    /// <summary>Shows how far the player has come.</summary>
    public void Boot()
    {
        _islands.DestroyChildren();
        AddDecoration();
        var kingdoms = GameDataService.GameConfig.PrestigeConfigCollection.GetAllEnabled();
        var home = PrestigeService.GetHome();
        var islands = kingdoms.ConvertAll(kingdom => new MapIsland(kingdom, home, isTop: kingdom == kingdoms[^1]));
        for (var i = 1; i < islands.Count; i++) AddRoute(PlaceOf(i - 1, islands.Count), PlaceOf(i, islands.Count), islands[i]);
        for (var i = islands.Count - 1; i >= 0; i--)
        {
            var island = islands[i].Build();
            island.Position = PlaceOf(i, islands.Count);
            _islands.Add(island);
            if (islands[i].IsOpen) Open = island.Get<ButtonBase>();
        }
        ShowBottom();
    }

    /// <summary>The way to the key, as long as there is one to win.</summary>
    private void ShowBottom()
    {
        var isWay = PrestigeService.LeadsOn && !PrestigeService.HasKeyForNextPrestige();
        _foot.Active = isWay;
        _anew.Active = PrestigeService.IsLastWorld() && DataService.data.hasSeenOutro;
        _hint.Active = !isWay && !_anew.Active && !GameDataService.PlayerData.IsEventGameFile;
        _hint.Text = ContentData.getLabelText(!PrestigeService.IsLastWorld() ? "Map_KeyReady" : BattleField.IsKingdomWon ? "Map_LastBoss" : "Map_Last");
    }

    /// <summary>Left and right in turn, counted from the middle of the sea.</summary>
    private Vector2 PlaceOf(int number, int count)
    {
        var height = Height * _stretch;
        return new(number % 2 == 0 ? -236 : 244, height / 2 - 170 - number * (height - 330) / Math.Max(1, count - 1));
    }

    private void AddRoute(Vector2 from, Vector2 to, MapIsland target)
    {
        var side = MathF.Sign(to.X - from.X);
        var colour = target.IsKnown ? Tone.Gold : target.IsNext ? Tone.White : Tone.Lilac;
        _islands.Add(new SceneObject("Route", new Route(from + new Vector2(side * 236, 40), to + new Vector2(-side * 60, 190), 26, colour)));
    }

    private void AddDecoration()
    {
        _islands.Add(new SceneObject("Boat", new Sprite("world/sail-boat"), new Bobbing(6, 4)) { Position = new(390, -530 * _stretch) });
        _islands.Add(new SceneObject("Compass", new Sprite("world/compass")) { Position = new(330, 560 * _stretch) });
        // The rest of the sea is seen in wide windows only.
        _islands.Add(new SceneObject("Boat", new Sprite("world/sail-boat"), new Bobbing(6, 4, 0.4f)) { Position = new(-980, 90 * _stretch), Scale = new(0.8f) });
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-1280, -420, 1.7f), (-760, -560, 1), (-1420, 430, 1.2f), (-800, 520, 1.4f), (900, -260, 1.3f), (1390, -480, 1.5f), (1240, 250, 1.8f), (800, 590, 1)])
            _islands.Add(new SceneObject("Cloud", new Sprite("world/mist"), new Bobbing(5, 5, x / 300)) { Position = new(x, y * _stretch), Scale = new(size) });
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-10, -590), (30, -30), (-440, 260), (130, 620), (-1150, -140), (-700, 250), (1020, 20), (1450, -60), (1000, 480)])
            _islands.Add(new SceneObject("Fish", new Sprite("world/fish"), new Bobbing(5, 3, x / 100)) { Position = new(x, y * _stretch) });
    }

    public static Box Build()
    {
        var map = new Map();
        var screen = Kit.Layer(map, ContentData.getLabelText("Map_Title"), Hue.Blue, map._islands);
        screen.AddCounters(CurrencyType.Crowns);
        screen.Add(new Box("Sea", new Sea(), new Waves()) { Anchor = Anchor.Fill }).MoveTo(0);
        map._foot = screen.AddFoot(FootHeight, NextKey.Build().At(Anchor.Fill));
        screen.Add(map._hint.At(Anchor.Bottom, new Margin(0, 0, 0, 90)));
        screen.Add(map._anew.Sized(460).At(Anchor.Bottom, new Margin(0, 0, 0, 60)));
        map.Spread();
        return screen;
    }
}
