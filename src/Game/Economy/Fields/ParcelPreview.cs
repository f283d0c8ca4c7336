namespace Brimvale;

/// <summary>Signposts for the fields to come, and the names of the regions that follow.</summary>
public sealed class ParcelPreview : Component
{
    /// <summary>The rows after the last field that the wall and the battlefield take.</summary>
    private const int RowsTaken = 3;

    /// <summary>In units: the first sign would hide behind the battle bar when the view rests at the battlefield.</summary>
    private const float Lift = 0.8f;

    private readonly List<SceneObject> _signs = [];
    private readonly List<SceneObject> _titles = [];

    public static ParcelPreview? instance
    {
        get => Session.Current.ParcelPreview;
        private set => Session.Current.ParcelPreview = value;
    }

    private static ValueLibrary Values => ValueLibrary.Instance!;

    public static SceneObject Build() => new("ParcelPreview", new ParcelPreview());

    /// <summary>Puts up all signs, once the world stands.</summary>
    public static void Init()
    {
        if (instance.Live() is not { } preview) return;
        preview.PutUpSigns();
        UpdateItems();
    }

    /// <summary>Takes away the signs of the rows that are reached.</summary>
    public static void UpdateItems()
    {
        if (instance.Live() is not { } preview) return;
        var reached = DataService.data.ParcelDataCollection.ParcelDatas.Count + RowsTaken;
        for (var i = 0; i < preview._signs.Count; i++) preview._signs[i].Active = i >= reached;
        for (var i = 0; i < preview._titles.Count; i++) preview._titles[i].Active = (i + 1) * Values.parcelPartLen >= reached;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance == this) instance = null;
    }

    private void PutUpSigns()
    {
        Object.DestroyChildren();
        _signs.Clear();
        _titles.Clear();
        var (kinds, region) = (Values.slotList, Values.parcelPartLen);
        var y = -Values.firstParcelPos;
        // Each kingdom of the journey has names of its own.
        var dialect = PrestigeService.IsFirstPrestige || GameDataService.PlayerData.IsEventGameFile ? "" : $"_{GameDataService.PlayerData.PrestigeIndex}";
        for (var i = 0; i < kinds.Count; i++)
        {
            _signs.Add(Object.Add(Sign(i + 1, i % region == 0, y + 5 * Values.gridHeight + Lift)));
            y -= Values.rowHeight;
            if (i % region != region - 1) continue;
            var next = i + 1 < kinds.Count - 1 ? kinds[i + 1] : "end";
            _titles.Add(Object.Add(Title(ContentData.getLabelText($"title_{next}{dialect}"), y + 6 * Values.gridHeight - 0.7f)));
            if (i != 0) y -= 0.5f * Values.rowHeight;
        }
    }

    private static SceneObject Sign(int number, bool isFirstOfRegion, float y) => new("Sign",
        new Sprite("world/signpost"),
        new SceneObject("Number", new Label(number.ToString(), 34)) { Position = new(0, -62) },
        isFirstOfRegion ? new SceneObject("Knight", new Sprite("icons/swords")) { Position = new(346, -6) } : null)
    { Position = new(0, y), ChildSpace = Space.Canvas };

    private static SceneObject Title(string text, float y) => new("Title",
        new Sprite("world/region-title"),
        new SceneObject("Name", new Label(text, 40) { MaxWidth = 400 }) { Position = new(0, -64) })
    { Position = new(0, y), ChildSpace = Space.Canvas };
}

public sealed partial class Session
{
    internal ParcelPreview? ParcelPreview;
}
