namespace Brimvale;

/// <summary>In a festival: its name and how long it still lasts, below the counters. At its end the player hears of it, and sails home.</summary>
public sealed class FestivalSign(EventConfig festival) : Component
{
    private readonly LabelBox _time = Kit.Text("Time", "", 30, color: Tone.Gold);
    private double _nextLook;

    protected override void OnFrame()
    {
        if (Time.Real < _nextLook) return;
        _nextLook = Time.Real + 1;
        var rest = festival.GetRest(TimeService.Current.UTCTime);
        _time.Text = ToolCollection.TimespanToSuperShortString(rest);
        // A boss doesn't wait, nor does who fights him.
        if (rest == TimeSpan.Zero && UI.HasLoadedCompletely && UI.IsGameFree && !Controls.Battlefield.IsBossFighting()) UI.PopupOf<PopupEventOver>().Open();
    }

    public Row Build() => new("Festival", this, new Image("interface/counter-green"), new ButtonCallback(UI.OpenMap) { StaysEnabled = true },
        Kit.Text("Name", PrestigeService.NameOf(festival.PrestigeConfig), 30, color: Tone.White).Growing(), _time)
    { Anchor = Anchor.TopLeft, Margin = new Margin(498, 114, 0, 0), Size = new(372, 48), Padding = new Margin(24, 0), Spacing = 12, Across = Across.Centre };
}
