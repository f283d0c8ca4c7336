namespace Brimvale;

public static partial class ToolCollection
{
    /// <summary>The part of an amount that <see cref="GetNumberString(double)"/> shows: two decimals of its unit. Right at the edge of a digit it may err.</summary>
    public static double RoundAsShown(double amount)
    {
        var whole = Math.Round(amount);
        if (Math.Abs(whole) < 1000 || !double.IsFinite(whole)) return whole;
        var step = Math.Pow(1000, Math.Floor(Math.Log10(Math.Abs(whole)) / 3)) / 100;
        return Math.Truncate(whole / step) * step;
    }

    /// <summary>Both amounts have the same short notation.</summary>
    public static bool ReadsAlike(double one, double other) => RoundAsShown(one) == RoundAsShown(other);

    /// <summary>The purse holds the price, whose fraction isn't asked for. Asked many times a frame: exact numbers are made only when the two are close.</summary>
    public static bool Covers(BigInteger purse, double price)
    {
        var about = (double)purse;
        return Math.Abs(about - price) > 1 + about * 1e-12 ? about > price : DoubleToBigInteger(price) <= purse;
    }
}
