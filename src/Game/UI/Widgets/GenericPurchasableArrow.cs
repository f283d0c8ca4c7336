namespace Brimvale;

/// <summary>Points at what can be paid now. Stands on an object of its own, which it shows and hides.</summary>
public sealed class GenericPurchasableArrow : ActivatableItem
{
    private Func<Price?>? _price;

    /// <summary>Nothing to pay: no arrow.</summary>
    public void Boot(Func<Price?> price)
    {
        _price = price;
        SetState(State.hidden);
        UpdateValues();
    }

    public override void UpdateValues() =>
        SetState(_price?.Invoke() is { Amount: not 0 } price && CurrenciesService.CanPurchase(price) ? State.active : State.hidden);

    public override void SetActive() => Active = true;

    public override void SetHidden() => Active = false;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (_price == null) SetState(State.hidden);
    }
}
