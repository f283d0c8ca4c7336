namespace Brimvale;

/// <summary>What the player has of a currency, always up to date: for the heads of screens.</summary>
public sealed class CurrencyCounter(CurrencyType currency) : ActivatableItem
{
    public static Counter Build(CurrencyType currency)
    {
        var counter = Kit.Counter(currency.ToString(), currency.Icon(), "", new CurrencyCounter(currency), new CoinTarget(currency));
        counter.Label.Label.animLabel = true;
        return counter;
    }

    public override void UpdateValues() => ((Counter)Object).Label.SetLabel(ToolCollection.GetNumberString(CurrenciesService.Get(currency)));

    protected override void OnEnabled() => UpdateValues();
}

public static class CurrencyPictures
{
    /// <summary>The picture that stands for a currency.</summary>
    public static string Icon(this CurrencyType currency) => currency switch
    {
        CurrencyType.Gold => "icons/coin",
        CurrencyType.Crowns => "icons/crown",
        _ => "icons/diamond",
    };
}
