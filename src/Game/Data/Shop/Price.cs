namespace Brimvale;

public enum CurrencyType
{
    Gold,
    Diamonds,
    RealMoney,
    Crowns,
}

public struct Price(double amount, CurrencyType type)
{
    public double Amount = amount;
    public CurrencyType Type = type;

    public static Price Empty => default;
}
