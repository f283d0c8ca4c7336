namespace Brimvale;

/// <summary>The gold that the jester has up his sleeve.</summary>
public sealed class PopupJoker : HelperPopup
{
    private const int Coins = 20;

    private readonly LabelBox _amount = Kit.Title("Amount", "", 64, TextAlign.Centre, Tone.Gold);
    private readonly Figure _jester = new("jester");

    /// <summary>What he pays.</summary>
    public double bonusCash { get; private set; }

    protected override string Context => "Joker";

    public override void Open()
    {
        bonusCash = DataService.data.simlpeIdleCash * GameDataService.GameConfig.Joker.SecondsOfIncome * BoostResearchService.GetEffectPower(BoostResearchType.JokerOutcomeIncrease, 1);
        _amount.Text = ToolCollection.GetNumberString(bonusCash);
        base.Open();
        SoundFX.PlaySound("OpenPopupJoker");
        _jester.Play("wave", loop: true);
    }

    protected override void Give()
    {
        DataService.PayInMoney(bonusCash);
        CoinBlast.SetQuestCoinBlast(_amount, CoinBlast.CoinType.money, Coins, true);
        QuestService.UpdateByUsedQuestValue(1, Quest.QuestType.JokerUsed);
    }

    public static Box Build()
    {
        var popup = new PopupJoker();
        popup._jester.Size = 1.5f / popup._jester.SizeInPlay;
        var glints = new Particles { UsesRealTime = true };
        var picture = PictureWindow.Build("Picture", new SceneObject("Stage",
            new Box("Wall", new Ground(Hue.Purple)) { Size = new(680, 520) },
            new SceneObject("Jester", popup._jester) { Position = new(-130, 200) },
            new SceneObject("Sack", new Sprite("icons/gold-sack")) { Position = new(165, 110), Scale = new(2.3f) },
            new SceneObject("Glints", glints, new Glinting(glints, 0.4f, new(60, -90), new(250, -60), new(160, -130), new(-270, -140), new(270, 30)))));
        picture.Height = 480;
        return popup.BuildTree(ContentData.getLabelText("PopupJoker_Title"), picture,
            new Row("Gold", Kit.Icon("Coin", "icons/coin", 76), popup._amount) { Along = Along.Centre, Spacing = 14 });
    }
}
