namespace Brimvale;

/// <summary>What a list shows of a card.</summary>
public sealed record CardFace(string Title, Func<Box> Portrait, CardTalent[] Talents)
{
    public required bool IsUsed { get; init; }

    /// <summary>The free cards can't be sold.</summary>
    public required bool IsBought { get; init; }

    public required Price Paid { get; init; }
}

/// <summary>Something that a card improves, in percent.</summary>
/// <param name="Icon">Its picture.</param>
/// <param name="Caption">Its name.</param>
/// <param name="Percent">100 improves nothing.</param>
/// <param name="Part">How far that is on the way to the best, from 0 to 1.</param>
public readonly record struct CardTalent(string Icon, string Caption, float Percent, float Part)
{
    public string Text => ToolCollection.GetPercentString(Percent);

    /// <summary>The free card's 100 % shows a trace, so that the bar isn't empty.</summary>
    public static float PartOfCapacity(float percent, float best) => percent == 100 ? 0.05f : ToolCollection.GetSliderStep(percent, best, 5, 100);
}
