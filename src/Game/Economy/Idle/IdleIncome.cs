namespace Brimvale;

/// <summary>Adds up what fields produce a second until the collectors can carry no more.</summary>
/// <param name="throughput">What the collectors carry a second.</param>
/// <param name="plainThroughput">The same without their manager's boost.</param>
public struct IdleIncome(double throughput, double plainThroughput)
{
    public double Rate { get; private set; }

    /// <summary>Without the managers' boosts.</summary>
    public double Plain { get; private set; }

    /// <returns>False when the collectors are full: what comes after counts for neither sum.</returns>
    public bool Add(double rate, double plain)
    {
        Plain = Math.Min(plainThroughput, Plain + plain);
        var isFull = Rate + rate > throughput;
        Rate = isFull ? throughput : Rate + rate;
        return !isFull;
    }
}
