namespace Brimvale;

/// <summary>Gold over somebody's head. While it counts it is written anew at most ten times a second.</summary>
public sealed class CreditLabel : Label
{
    private const float Interval = 0.1f;

    private double _next;

    public CreditLabel() : base("", 34)
    {
        Style = TextStyle.Outlined with { Color = Tone.Gold };
        Sprites = ["icons/coin"];
    }

    /// <summary>0 shows nothing.</summary>
    public void Show(double amount) => Text = amount > 0 ? "<sprite=0>" + ToolCollection.GetNumberString(amount) : "";

    public void Count(double amount)
    {
        if (Time.Now < _next) return;
        _next = Time.Now + Interval;
        Show(amount);
    }
}
