namespace Brimvale;

/// <summary>The cards of the collectors.</summary>
public static partial class AbholerService
{
    [ThreadStatic]
    private static Action? _onAbholersUpdated;

    /// <summary>Another card is in use, or cards came or went.</summary>
    public static event Action OnAbholersUpdated { add => _onAbholersUpdated += value; remove => _onAbholersUpdated -= value; }

    public static void Init() => throw new NotImplementedException();

    public static void Destroy() => throw new NotImplementedException();

    public static AbholerInfo? GetAbholer() => throw new NotImplementedException();

    public static AbholerInfo? GetActiveAbholer() => throw new NotImplementedException();

    public static AbholerDefinitionConfig? GetAbholerDefinition(SerializableGuid id) => throw new NotImplementedException();

    public static AbholerDefinitionConfig? GetDefaultAbholerDefinition() => throw new NotImplementedException();

    public static AbholerInfo? GetDefaultAbholer() => throw new NotImplementedException();

    public static List<AbholerInfo> GetAll() => throw new NotImplementedException();

    public static bool HasAnyAbholer() => throw new NotImplementedException();

    public static AbholerInfo PatchAbholer() => throw new NotImplementedException();

    public static AbholerInfo? GenerateNewAbholer(Price price, bool ignorePrice, AbholerDefinitionConfig? template) => throw new NotImplementedException();

    public static bool UseAbholer(AbholerInfo card) => throw new NotImplementedException();

    public static bool SellAbholer(AbholerInfo card) => throw new NotImplementedException();

    public static double GetNewAbholerPrice(CurrencyType currency) => throw new NotImplementedException();

    public static Price? GetNewAbholerCashPrice() => throw new NotImplementedException();

    public static float GetAbholerUnloadTimeSchatzkammerd() => throw new NotImplementedException();

    public static void TriggerUpdateAbholer() => throw new NotImplementedException();
}
