namespace Brimvale;

/// <summary>The parts of the display that others look for or that come and go. <see cref="Build"/> sets them.</summary>
public sealed partial class UI
{
    /// <summary>Everything that a layer covers.</summary>
    public required Box Display { get; init; }

    public required Box Black { get; init; }

    public required Counter bankbalanceHolder { get; init; }

    public required Counter supercashHolder { get; init; }

    public required LabelBox idleCashHolder { get; init; }

    public required UICash GoldCash { get; init; }

    public required UICash DiamondsCash { get; init; }

    public required ButtonCallback buttonSettings { get; init; }

    /// <summary>The plus at the diamonds.</summary>
    public required ButtonCallback shopButtonRuby { get; init; }

    /// <summary>The bar along the lower edge.</summary>
    public required Box bottomUI { get; init; }

    public required NavButton shopButton { get; init; }

    public required NavButton mapButton { get; init; }

    public required NavButton boosterButton { get; init; }

    public required NavButton boostResearchButton { get; init; }

    public required NavButton achievementsButton { get; init; }

    public required LevelProgressBar MapProgressBar { get; init; }

    public required UILeftMenu leftUI { get; init; }

    /// <summary>What is introduced to a new player.</summary>
    public Box Find(Newcomer thing) => thing switch
    {
        Newcomer.Shop => shopButton,
        Newcomer.Diamonds => supercashHolder,
        Newcomer.Research => boostResearchButton,
        Newcomer.Map => mapButton,
        Newcomer.Awards => achievementsButton,
        _ => leftUI.Find(thing),
    };

    /// <summary>Above the bottom bar; the fight's bar stands here.</summary>
    public required Box BattleBarPlace { get; init; }
}
