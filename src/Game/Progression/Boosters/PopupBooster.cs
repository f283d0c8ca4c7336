namespace Brimvale;

/// <summary>Multiplies the kingdom's income for a while; each film adds time.</summary>
public sealed class PopupBooster : Popup
{
    public required LabelBox Power { get; init; }

    public required LabelBox Time { get; init; }

    public required Button Film { get; init; }

    /// <summary>Shows new players where to tap.</summary>
    public required Box TutorialPointer { get; init; }

    public override void Open()
    {
        DataService.data.HasSeenMegaBooster = true;
        BoosterManager.RefreshTimeValues();
        if (BoosterService.GetBoosterByProductId(BoosterService.MegaBooster) is { } booster)
        {
            Power.Text = $"x{ToolCollection.GetDecimalString(booster.BoostPower)}";
            Time.Text = $"+{BoosterManager.Format((TimeSpan)booster.BoostDuration * BoostResearchService.GetEffectPower(BoostResearchType.MegaBoostTimeIncrease, 1))}";
        }
        PopupAdButton.Show(Film, "Button_ViewMore");
        base.Open();
        TutorialPointer.Active = DataService.data.turorialState == WorldData.TurorialState.StartUseGlobalBooster;
        if (TutorialPointer.Active) Tutorial.SetNextState();
    }

    public override void Comfirm() => IronSourceADsService.StartAd(this, IronSourceADsService.DefaultPlacement, "GlobalBooster");

    public override void OnVideoComplete(bool videoComplete)
    {
        if (!videoComplete) return;
        TutorialPointer.Active = false;
        QuestService.UpdateByUsedQuestValue(1, Quest.QuestType.MegaBoosterUsed);
        BoosterManager.Current?.OnBoosterButtonClicked();
        Power.Label.ForceAnimation();
    }

    public override void Exit()
    {
        if (DataService.data.turorialState == WorldData.TurorialState.ExecuteUseGlobalBooster) Tutorial.SetNextState();
        base.Exit();
    }

    public static Box Build()
    {
        var power = Kit.Title("Power", "", 130, TextAlign.Centre, Tone.Gold);
        var time = Kit.Title("Time", "", 44, color: Tone.Gold);
        var film = Kit.Button("Film", Hue.Orange, "", new PopupAdButton(), Kit.Icon("Icon", "icons/video", 66));
        film.Height = 148;
        var hand = film.Add(TappingHand.AtEdge(150));
        return Kit.Popup(new PopupBooster { Power = power, Time = time, Film = film, TutorialPointer = hand }, ContentData.getLabelText("PopupBooster_Title"),
            new Box("Picture", new Ground(Hue.Orange),
                Kit.Sunlight(520),
                new Row("Income", Kit.Icon("Bolt", "icons/bolt", 190), power, Kit.Icon("Gold", "icons/gold-sack", 190)) { Spacing = 30, Along = Along.Centre })
            { Height = 300 },
            Kit.Paragraph("Text", ContentData.getLabelText("PopupBooster_Text"), 34),
            Kit.Bar("Timer", Hue.Gold, new BoosterTimer { RestText = ContentData.getLabelText("boost") }).Sized(float.NaN, 72),
            new Row("More", Kit.Icon("Clock", "icons/clock", 58), time) { Spacing = 12, Along = Along.Centre },
            film);
    }
}
