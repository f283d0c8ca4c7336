namespace Brimvale;

/// <summary>The cards of the collectors.</summary>
public static partial class AbholerService
{
    public static void Init() => throw new NotImplementedException();

    public static void Destroy() => throw new NotImplementedException();

    public static AbholerInfo? GetActiveAbholer() => throw new NotImplementedException();

    public static AbholerInfo? GenerateNewAbholer(Price price, bool ignorePrice, AbholerDefinitionConfig? template) => throw new NotImplementedException();

    public static void UseAbholer(AbholerInfo card) => throw new NotImplementedException();

    public static double GetNewAbholerPrice(CurrencyType currency) => throw new NotImplementedException();
}
