namespace Brimvale;

public sealed partial class UI
{
    private BattleProgressBar? _battleProgressBar;

    /// <summary>Stands in the place that the main screen keeps for it.</summary>
    public BattleProgressBar battleProgressBar => _battleProgressBar ??= BattleBarPlace.Add(BattleProgressBar.Build()).Get<BattleProgressBar>()!;
}
