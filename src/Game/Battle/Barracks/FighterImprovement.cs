namespace Brimvale;

/// <summary>One thing that crowns improve about a special fighter: how good he is at it, what the next step adds and what that costs.</summary>
public sealed class FighterImprovement(MagusConfig fighter, FighterImprovement.Kind kind) : Component
{
    private readonly MagusResearch _research = new(fighter.Improvements[(int)kind]);
    private readonly LabelBox _value = Kit.Text("Value", "", 38);
    private readonly LabelBox _gain = Kit.Text("Gain", "", 28, color: Tone.Blue);
    private readonly Particles _sparks = new() { UsesRealTime = true };
    private Bar _bar = null!;
    private Box _icon = null!;
    private readonly Box _done = Kit.Icon("Done", "icons/check", 70);
    private Button _buy = null!;

    public enum Kind
    {
        Power,
        Time,
        Rest,
    }

    public Box Build()
    {
        _buy = Kit.Button("Buy", Hue.Green, "", new ButtonCallback(Buy) { IsQuick = true }, Kit.Icon("Crown", "icons/crown", 52)).Sized(176, 104);
        var (icon, caption) = kind switch
        {
            Kind.Power => ("icons/swords", "Fighter_Power"),
            Kind.Time => ("icons/hourglass", "Fighter_Time"),
            _ => ("icons/clock", "Fighter_Rest"),
        };
        _icon = Kit.Icon("Icon", icon, 62);
        _bar = Kit.Bar("Bar", kind switch { Kind.Power => Hue.Red, Kind.Time => Hue.Gold, _ => Hue.Blue }, _sparks).Sized(float.NaN, 34);
        var row = Kit.Tile($"{kind}", false, this, _icon,
            new Column("Texts",
                new Row("Values", Kit.Text("Caption", ContentData.getLabelText(caption), 28, color: Tone.Tan).Growing(), _value, _gain) { Spacing = 10 },
                _bar) { Grow = 1, Spacing = 2 },
            _buy, new Box("End", _done) { Width = 176 });
        (row.Height, row.Padding) = (118, new Margin(14, 6, 6, 8));
        return row;
    }

    /// <param name="isBought">The step was bought just now.</param>
    public void Refresh(bool isBought = false)
    {
        var isComplete = _research.IsComplete;
        var value = kind switch
        {
            Kind.Power => fighter.Power,
            Kind.Time => fighter.FinalBoostDuration,
            _ => fighter.FinalCooldownDuration,
        };
        _value.Label.SetNumber(value, number => kind == Kind.Power ? Percent((float)number) : Duration((float)number), isBought);
        _gain.Text = isComplete ? "" : kind switch
        {
            Kind.Power => Percent(_research.Step * MagusConfig.GeneralPower),
            Kind.Time => "+" + Duration(_research.Step * fighter.BaseBoostDuration),
            _ => "-" + Duration(_research.Step * fighter.FinalCooldownDuration / (1 - _research.Done)),
        };
        var done = _research.Done / _research.Total;
        if (isBought) _bar.Fill.RunTo(done);
        else _bar.Value = done;
        _bar.Preview = isComplete ? 0 : (_research.Done + _research.Step) / _research.Total;
        (_buy.Active, _done.Parent!.Active) = (!isComplete, isComplete);
        _buy.Text = ToolCollection.GetNumberString(_research.Price.Amount);
        var canBuy = _research.CanBuy;
        _buy.Hue = canBuy ? Hue.Green : Hue.Grey;
        _buy.Label.Color = canBuy ? Tone.White : Tone.TooDear;
    }

    private void Buy()
    {
        if (!_research.Buy())
        {
            Alert.SayTooDear(CurrencyType.Crowns);
            return;
        }
        Magus.RefreshByLab();
        SoundFX.PlaySound(_research.IsComplete ? "Unlock" : "ButtonLevelUp");
        Refresh(isBought: true);
        _sparks.Sparks(_sparks.PlaceOf(_icon));
    }

    public static string Percent(float part) => "+" + ToolCollection.GetPercentString(MathF.Round(100 * part));

    /// <summary>Only short times show parts of a second.</summary>
    public static string Duration(float seconds) =>
        seconds < 60 ? ToolCollection.GetSecondsString(seconds) : ToolCollection.ToReadableString(TimeSpan.FromSeconds(Math.Round(seconds)));
}
