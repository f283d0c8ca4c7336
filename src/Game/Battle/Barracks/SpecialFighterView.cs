namespace Brimvale;

/// <summary>The barracks' page of one tower: first who stands on it, then all others who would fit.</summary>
public sealed class SpecialFighterView : Component
{
    private const float Seconds = 0.3f;

    private readonly Magus _tower;
    private readonly Particles _effects = new() { UsesRealTime = true };
    private readonly Column _list = new("Fighters") { Spacing = 24 };
    private readonly List<SpecialFighterItem> _items;

    public SpecialFighterView(Magus tower)
    {
        _tower = tower;
        _items = GameDataService.GameConfig.MagusConfigCollection.MagusConfigs.FindAll(fighter => fighter.type == tower.magusType)
            .OrderBy(fighter => fighter.Index).Select(fighter => new SpecialFighterItem(this, tower, fighter)).ToList();
        foreach (var item in _items) _list.Add(item.Build());
        Page = new Column("Tower", this, NotAvailable, _list, new Box("Effects", _effects) { Floats = true }) { Spacing = 20, Active = false };
    }

    public Column Page { get; }

    /// <summary>Nobody stands on the tower yet.</summary>
    private Box NotAvailable { get; } = Kit.DarkPanel("Empty",
        Kit.Icon("Crown", "icons/crown", 84), Kit.Paragraph("Text", ContentData.getLabelText("Fighter_Tower_Empty"), 32, TextAlign.Left, Tone.White).Growing());

    /// <summary>Another fighter takes the place: his card opens and moves to the top, and the old one closes.</summary>
    public void Rearrange()
    {
        var places = _items.ConvertAll(item => item.Card.RootMatrix.M32);
        Arrange();
        Page.ArrangeNow();
        for (var i = 0; i < _items.Count; i++)
        {
            var card = _items[i].Card;
            Motion.Cancel(card);
            card.Position = new Vector2(0, places[i] - card.RootMatrix.M32);
            card.Move(Vector2.Zero, Seconds).With(Ease.OutCubic);
        }
    }

    /// <summary>A golden ring around the one who was hired.</summary>
    public void Welcome(SceneObject portrait) => _effects.LevelUp(_effects.PlaceOf(portrait));

    protected override void OnEnabled() => Arrange();

    private void Arrange()
    {
        NotAvailable.Active = _tower.data == null;
        if (_items.Find(item => item.IsOnDuty) is { } first) first.Card.MoveTo(0);
        foreach (var item in _items) item.UpdateValues();
    }
}
