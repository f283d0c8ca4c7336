namespace Brimvale.Bots.Greedy;

/// <summary>Buys what the strategy wants.</summary>
internal sealed class Investments(Hands hands) : IHabit
{
    private const double Thinking = 1;

    private readonly Strategy _strategy = new(hands.Buyer);

    public bool Act()
    {
        if (_strategy.Next() is not { } wish) return false;
        hands.Wait(Thinking);
        if (!wish.Buy()) _strategy.Forget(wish);
        return true;
    }
}
