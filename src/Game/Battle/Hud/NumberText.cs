namespace Brimvale;

/// <summary>An amount that may change in every frame; its text is written anew only when it reads differently.</summary>
public sealed class NumberText(LabelBox label)
{
    private double _shown = double.NaN;

    public void Show(double amount)
    {
        var shown = ToolCollection.RoundAsShown(amount);
        if (shown.Equals(_shown)) return;
        _shown = shown;
        label.Text = ToolCollection.GetNumberString(amount);
    }
}
