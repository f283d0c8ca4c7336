namespace Brimvale;

public static partial class ToolCollection
{
    /// <summary>Both amounts have the same short notation. Told without writing it, so right at the edge of a digit it may err.</summary>
    public static bool ReadsAlike(double one, double other)
    {
        if (one < 1000 || other < 1000) return Math.Round(one) == Math.Round(other);
        var hundredth = Math.Pow(1000, Math.Floor(Math.Log10(one) / 3)) / 100;
        return Math.Floor(one / hundredth) == Math.Floor(other / hundredth);
    }

    /// <summary>The purse holds the price. Asked many times a frame: exact numbers are made only when the two are close.</summary>
    public static bool Covers(BigInteger purse, double price)
    {
        var about = (double)purse;
        return Math.Abs(about - price) > about * 1e-12 ? about > price : DoubleToBigInteger(price) <= purse;
    }
}
