namespace Brimvale;

/// <summary>The golden chest that the ork lost with his balloon.</summary>
public sealed class PopupBalloon : HelperPopup
{
    private readonly Figure _ork = new("ork-balloon");

    protected override string Context => "Balloon";

    public override void Open()
    {
        base.Open();
        SoundFX.PlaySound("OpenPopupBalloon");
        _ork.Play("burst");
    }

    protected override void Give()
    {
        QuestService.UpdateByUsedQuestValue(1, Quest.QuestType.BallonUsed);
        OwnedChests.Give([DataService.data.simlpeIdleCash * GameDataService.GameConfig.Ballon.SecondsOfIncome], ChestSkin.golden);
        // Only the first chest holds diamonds for certain.
        GameDataService.PlayerData.IsFirstBalloonReward = false;
        Parcel.PassTutorial(WorldData.TurorialState.BuyNextTarget);
    }

    public override void Exit()
    {
        base.Exit();
        if (!Active) Parcel.PassTutorial(WorldData.TurorialState.BuyNextTarget);
    }

    public static Box Build()
    {
        var popup = new PopupBalloon();
        popup._ork.Size = 1.15f / popup._ork.SizeInPlay;
        var glints = new Particles { UsesRealTime = true };
        var picture = PictureWindow.Build("Picture", new SceneObject("Crash",
            new Box("Sky", new Ground(Hue.Blue)) { Size = new(680, 520) },
            new Box("Light", new Sunrays { Radius = 330 }) { Position = new(-150, 110) },
            new SceneObject("Meadow", new Sprite("world/start-meadow")) { Position = new(-540, 96) },
            new SceneObject("Chest", new Sprite("world/chest-golden")) { Position = new(-150, 212), Scale = new(2.2f) },
            new SceneObject("Ork", popup._ork, new Swaying(0)) { Position = new(150, 134) },
            new SceneObject("Glints", glints, new Glinting(glints, 0.4f, new(-270, 30), new(-60, 40), new(-40, 190), new(-160, 20), new(-290, 170)))));
        picture.Height = 480;
        return popup.BuildTree(ContentData.getLabelText("PopupBalloon_Title"), picture, Kit.Paragraph("Text", ContentData.getLabelText("PopupBalloon_Found"), 40));
    }
}
