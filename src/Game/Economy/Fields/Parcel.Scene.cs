namespace Brimvale;

/// <summary>What is seen of a field. Places are pixels, y down, from the middle of the field's lower edge.</summary>
public sealed partial class Parcel
{
    public const string Template = "World/Parcel";

    public ParcelManager? manager { get; private init; }

    /// <summary>Where collectors stop.</summary>
    public required SceneObject collectorCoord { get; init; }

    public required SceneObject Ground { get; init; }

    public required SceneObject content { get; init; }

    public required SceneObject workerHolder { get; init; }

    public required Sprite Plot { get; init; }

    public required Sprite Crop { get; init; }

    public required Figure box { get; init; }

    public required Label creditLabel { get; init; }

    public required Label idLabel { get; init; }

    public static SceneObject Build()
    {
        var (plot, crop, box, steward) = (new Sprite(""), new Sprite(""), new Figure("credit-box"), new Figure("steward"));
        var credit = new Label("", 38) { Style = TextStyle.Outlined with { Color = Tone.Gold }, Sprites = ["icons/coin"] };
        var id = new Label("", 38) { Style = TextStyle.Outlined with { Color = Tone.Gold } };
        var manager = new ParcelManager { Figure = steward };
        var station = new SceneObject("Station") { Position = new(-444, -60) };
        var ground = new SceneObject("Ground", new SceneObject("Plot", plot), new SceneObject("Crop", crop)) { Position = new(15, -249) };
        var workers = new SceneObject("Workers") { Position = new(-224, -98), SortsByGround = true };
        var content = new SceneObject("Content",
            new SceneObject("Manager", manager, steward) { Position = new(380, -252) },
            workers,
            new SceneObject("Box", box) { Position = new(-318, -74) },
            new SceneObject("Credit", credit) { Position = new(-318, -206) });
        return new SceneObject("Parcel",
            new Parcel
            {
                manager = manager, collectorCoord = station, Ground = ground, content = content, workerHolder = workers,
                Plot = plot, Crop = crop, box = box, creditLabel = credit, idLabel = id,
            },
            ground,
            content,
            new SceneObject("Shield", new Sprite("interface/shield-badge") { Size = new(76, 94) }, id) { Position = new(-308, -422) },
            station)
        { ChildSpace = Space.Canvas };
    }

    private void ShowRecord()
    {
        Object.Name = $"Parcel{data.id}";
        idLabel.Text = (data.id + 1).ToString();
        ShowStage();
        ShowCredit();
    }

    private void ShowStage()
    {
        var kind = KindOf(PrestigeService.GetCurrent().FinalParcelResource);
        Plot.Picture = $"fields/plot-{kind}";
        Crop.Picture = content.Active ? $"fields/{kind}-{data.slotCount}/crop" : "";
    }

    private static string KindOf(ParcelDefinitionResource resource) => resource switch
    {
        ParcelDefinitionResource.Wood => "forest",
        ParcelDefinitionResource.Wool => "sheep",
        ParcelDefinitionResource.Fruits => "fruit",
        ParcelDefinitionResource.Crystals => "crystal",
        _ => resource.ToString().ToLowerInvariant(),
    };

    protected override void OnFrame()
    {
        if (_counted >= _countSeconds) return;
        _counted += Time.Delta;
        ShowCredit();
    }

    private void ShowCredit() =>
        creditLabel.Text = ShownCredit > 0 ? "<sprite=0>" + ToolCollection.GetNumberString(ShownCredit) : "";

    private void ShowFilling()
    {
        if (box.Playing.Name != "full") box.Play("fill");
        box.Queue("full");
    }

    private void ShowEmptying() => ShowRest();

    private void ShowRest() => box.Keep(data.credit > 0 ? "full" : "empty");
}
