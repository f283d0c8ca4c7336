namespace Brimvale;

/// <summary>Stands on a counter: coins of its currency fly there while it is shown. The one that was shown last wins.</summary>
public sealed class CoinTarget(CurrencyType currency) : Component
{
    private static ref List<CoinTarget>? _shown => ref Session.Current.CoinTargets;

    /// <summary>The counter that the player sees now, if any.</summary>
    public static Counter? Find(CurrencyType currency) => _shown?.FindLast(target => target.Currency == currency)?.Object as Counter;

    private CurrencyType Currency => currency;

    protected override void OnEnabled() => (_shown ??= []).Add(this);

    protected override void OnDisabled() => _shown?.Remove(this);
}

public sealed partial class Session
{
    internal List<CoinTarget>? CoinTargets;
}
