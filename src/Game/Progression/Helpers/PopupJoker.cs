namespace Brimvale;

/// <summary>The gold that the jester has up his sleeve.</summary>
public sealed class PopupJoker : HelperPopup
{
    /// <summary>Seconds of the kingdom's income.</summary>
    private const double Seconds = 250;
    private const int Coins = 20;

    private readonly LabelBox _amount = Kit.Title("Amount", "", 64, TextAlign.Centre, Tone.Gold);
    private readonly Figure _jester = new("jester");

    /// <summary>What he pays.</summary>
    public double bonusCash { get; private set; }

    protected override string Context => "Joker";

    public override void Open()
    {
        bonusCash = DataService.data.simlpeIdleCash * Seconds * BoostResearchService.GetEffectPower(BoostResearchType.JokerOutcomeIncrease, 1);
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
        var picture = PictureWindow.Build("Picture", new SceneObject("Stage",
            new Box("Wall", new Ground(Hue.Purple)) { Size = new(680, 520) },
            new SceneObject("Jester", popup._jester) { Position = new(-130, 200) },
            new SceneObject("Sack", new Sprite("icons/gold-sack")) { Position = new(150, 100), Scale = new(2.6f) }));
        picture.Height = 480;
        return popup.BuildTree(ContentData.getLabelText("PopupJoker_Title"), picture,
            new Row("Gold", Kit.Icon("Coin", "icons/coin", 76), popup._amount) { Along = Along.Centre, Spacing = 14 });
    }
}
