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
            new TrommlerBackgroundMusic(),
            new WorldTouch(),
            Land.Build(theme),
            region,
            Harbour.Build(theme, Land.ToWorld(Land.Harbour)),
            princess.Build(Land.ToWorld(Land.Princess)),
            Crystal.Build(BoosterType.GoldIncome, Land.ToWorld(412, 610)),
            Crystal.Build(BoosterType.IdleIncome, Land.ToWorld(668, 610)),
            prison.Build(Land.ToWorld(992, 590)),
            world.Thieves,
            king.Build(Land.ToWorld(868, 640)),
            OpenAdButton.Build(Land.ToWorld(900, 736)),
            Joker.Build(Land.ToWorld(752, 744)),
            collectors.Build(),
            BattleField.BuildGround(),
            ParcelPreview.Build(),
            new SceneObject("Forest", forest),
            CollectorTrommler.Build(Land.ToWorld(70, 1430)),
            Trommler.Build(Land.ToWorld(Land.NarrowRoad + 4, 1100)),
            obstacle.Build(BattleField.Build(weapon)),
            Balloon.Build(),
            HelpToolTip.Build());
    }
}
