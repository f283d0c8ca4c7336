namespace Brimvale;

/// <summary>An amount that may change in every frame; its text is written anew only when it reads differently.</summary>
public sealed class NumberText(LabelBox label)
{
    private const double Digits = 1e4;

    private double _shown = double.NaN;

    public void Show(double amount)
    {
        var shown = Round(amount);
        if (shown.Equals(_shown)) return;
        _shown = shown;
        label.Text = ToolCollection.GetNumberString(amount);
    }

    /// <summary>Empty until the next amount.</summary>
    public void Clear()
    {
        _shown = double.NaN;
        label.Text = "";
    }

    private static double Round(double amount)
    {
        if (Math.Abs(amount) < Digits || !double.IsFinite(amount)) return Math.Round(amount);
        var step = Math.Pow(10, Math.Floor(Math.Log10(Math.Abs(amount)))) / Digits;
        return Math.Floor(amount / step) * step;
    }
}
