namespace Brimvale;

public sealed partial class Obstacle
{
    /// <summary>Of one piece of the wall, in design pixels.</summary>
    private const float Length = 1080;

    /// <summary>As many pieces as the widest window shows.</summary>
    private const int Pieces = 7;

    /// <summary>The foot lies so far below the last field that whoever stands on a tower hides neither chest nor button.</summary>
    private const float Foot = 270;

    private const float Tower = 344;

    private readonly Figure[] _stones = new Figure[Pieces];
    private readonly Particles _effects = new();
    private readonly SceneObject _buildings = new("Buildings") { Position = new(0, Foot) };

    public ButtonCallback deleteButton { get; } = new() { disableMouse = true };

    /// <summary>The wall with all that hangs on it.</summary>
    public SceneObject Build(SceneObject battlefield)
    {
        var stones = new SceneObject("Stones") { Position = new(0, Foot) };
        for (var i = 0; i < Pieces; i++)
        {
            _stones[i] = new Figure("wall");
            _stones[i].Play("whole");
            stones.Add(new SceneObject("Piece", _stones[i]) { Position = new((i - Pieces / 2 - 0.5f) * Length, 0) });
        }
        _buildings.Add(new SceneObject("Gate", new Sprite("world/wall-gate")));
        _buildings.Add(new SceneObject("LeftTower", new Sprite("world/wall-tower")) { Position = new(-Tower, 0) });
        _buildings.Add(new SceneObject("RightTower", new Sprite("world/wall-tower")) { Position = new(Tower, 0) });
        deleteButton.callback = StartDeleteObstacle;
        battlefield.Position = new Vector2(0, -BattlefieldDistance);
        var field = battlefield.Get<BattleField>()!;
        field.SpecialFighterButtonLeft!.Add(wizard.button.Build());
        field.SpecialFighterButtonRight!.Add(druid.button.Build());
        return new SceneObject("Obstacle",
            this,
            battlefield,
            new SceneObject("Wall", stones, _buildings) { ChildSpace = Space.Canvas },
            wizard.Build(MagusData.Type.left, new Vector2(-Tower, -Foot) / SceneObject.PixelsPerUnit),
            druid.Build(MagusData.Type.right, new Vector2(Tower, -Foot) / SceneObject.PixelsPerUnit),
            new SceneObject("Dust", _effects),
            new SceneObject("Expand",
                Kit.Button("DeleteWall", Hue.Green, ContentData.getLabelText("Wall_Expand"), Kit.Icon("Arrow", "icons/arrow-up", 60), deleteButton).Sized(400, 124))
            { ChildSpace = Space.Canvas, Position = new(0, -4.3f) });
    }

    private void Break()
    {
        foreach (var piece in _stones) piece.Play("destroy");
        foreach (var building in _buildings.Children) building.Resize(new Vector2(1, 0), 0.3f).With(Ease.InQuad).After(0.1f);
        Delay(0.1f, () => Scatter(rocks: true));
    }

    private void Rebuild()
    {
        Scatter(rocks: false);
        foreach (var piece in _stones)
        {
            piece.Play("build");
            piece.Queue("whole");
        }
        foreach (var building in _buildings.Children) building.Resize(1, 0.4f).With(Ease.OutBack).After(0.35f);
    }

    private void Scatter(bool rocks)
    {
        for (var x = -480; x <= 480; x += 160)
        {
            _effects.Dust(new Vector2(x, Foot), 4, 2.2f);
            if (rocks) _effects.Throw("world/rock", new Vector2(x, Foot - 40), 2, 0.8f);
        }
    }
}
