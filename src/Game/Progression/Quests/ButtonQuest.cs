using System.Globalization;

namespace Brimvale;

/// <summary>Leads to the king's quests from the edge of the main screen, and tells how many rewards wait there.</summary>
public sealed class ButtonQuest : ButtonBase
{
    private readonly LabelBox _count = Kit.Badge("Count", Hue.Red, "");
    private readonly Bar _progress = Kit.Bar("Progress", Hue.Green);

    public ButtonQuest()
    {
        callback = Open;
        StaysEnabled = true;
    }

    /// <summary>The king has wishes as soon as the second field is won.</summary>
    public static bool IsUnlocked =>
        DataService.HasData && (DataService.data.ParcelDataCollection.ParcelDatas.Count > 1 || GameDataService.IsTutorialDone
            || DataService.data.turorialState == WorldData.TurorialState.GetReward);

    public override void UpdateValues()
    {
        if (!DataService.HasData) return;
        var solved = QuestService.CountSolved();
        _count.Active = solved > 0;
        _count.Text = solved.ToString(CultureInfo.InvariantCulture);
        _progress.Value = (float)QuestService.GetBestProgress();
    }

    protected override void OnEnabled() => UpdateValues();

    /// <summary>A player in the midst of the old first steps finds his first reward here.</summary>
    private static void Open()
    {
        if (DataService.data.turorialState != WorldData.TurorialState.GetReward) King.Current.Live()?.OpenQuests();
        else UI.OpenChestPopup(0, () => King.Current.Live()?.SetIdle(), ChestSkin.golden, paid: Tutorial.SetNextState);
    }

    public Box Build()
    {
        _progress.Scale = new Vector2(0.4f);
        return Kit.IconButton("Quests", Hue.Purple, "icons/scroll", this, _count, _progress.Sized(230, 54).At(Anchor.Bottom, new Margin(0, 0, 0, -50)));
    }
}
