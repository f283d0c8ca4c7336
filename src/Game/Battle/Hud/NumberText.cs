namespace Brimvale;

/// <summary>An amount that may change in every frame; its text is written anew only when it reads differently.</summary>
public sealed class NumberText(LabelBox label)
{
    private double _shown = double.NaN;

    public void Show(double amount)
    {
        var shown = Round(amount);
        if (shown.Equals(_shown)) return;
        _shown = shown;
        label.Text = ToolCollection.GetNumberString(amount);
    }

    /// <summary>The part of an amount that <see cref="ToolCollection.GetNumberString(double)"/> shows: two decimals of its unit.</summary>
    public static double Round(double amount)
    {
        var whole = Math.Round(amount);
        if (Math.Abs(whole) < 1000 || !double.IsFinite(whole)) return whole;
        var step = Math.Pow(1000, Math.Floor(Math.Log10(Math.Abs(whole)) / 3)) / 100;
        return Math.Truncate(whole / step) * step;
    }
}
