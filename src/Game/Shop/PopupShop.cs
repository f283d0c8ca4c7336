namespace Brimvale;

/// <summary>Asks before something is bought.</summary>
public sealed class PopupShop : Popup
{
    private Action<bool>? _callback;

    public void Open(Action<bool> callback, ContextParameter context, string itemKey, bool allowBuy)
    {
        _callback = callback;
        Open();
    }

    public override void Exit()
    {
        base.Exit();
        var callback = _callback;
        _callback = null;
        callback?.Invoke(false);
    }

    public static Box Build() => Kit.Popup(new PopupShop(), ContentData.getLabelText("PopupShop_Title"));
}
