namespace Brimvale;

public sealed partial class World
{
    /// <summary>The loaded kingdom, from the sky down to the battlefield. Later ones stand in front.</summary>
    public static SceneObject Build()
    {
        var theme = KingdomTheme.Current;
        var region = new SceneObject("Region");
        var (collectors, forest, king, princess) = (new CollectorManager(), new Forest(), new King(), new Princess());
        var (boosters, weapon, prison) = (new BoosterManager { Enabled = false }, new Weapon(), new UIPrisonControl());
        var (druid, wizard) = (new Magus(), new Magus());
        var obstacle = new Obstacle { forest = forest, druid = druid, wizard = wizard };
        var world = new World
        {
            Theme = theme, regionHolder = region, collectorManager = collectors, boosterManager = boosters, obstacle = obstacle, forest = forest,
            king = king, Princess = princess, weapon = weapon, druid = druid, wizard = wizard, PrisonControl = prison,
        };
        return new SceneObject("World",
            world,
            boosters,
            new WorldTouch(),
            Land.Build(theme),
            region,
            Crystal.Build(BoosterType.GoldIncome, Land.ToWorld(92, 520)),
            Crystal.Build(BoosterType.IdleIncome, Land.ToWorld(198, 598)),
            king.Build(Land.ToWorld(940, 510)),
            OpenAdButton.Build(Land.ToWorld(1010, 610)),
            new SceneObject("Princess", princess, new Figure("princess")) { Position = Land.ToWorld(150, 330), Active = false },
            collectors.Build(),
            BattleField.BuildGround(),
            ParcelPreview.Build(),
            new SceneObject("Forest", forest),
            obstacle.Build(BattleField.Build(weapon)),
            new SceneObject("Prison", prison));
    }
}
