namespace Brimvale;

/// <summary>Opens a chest and gives what is in it.</summary>
public sealed class PopupChest : Popup
{
    private Action? _callback;

    public void OpenPanel(double reward, Action? callback, ChestSkin skin, bool forceCoins) => Open(callback);

    public void OpenPanel(string itemId, Action? callback, ChestSkin skin, bool noBackground) => Open(callback);

    public void OpenPanelWithCrowns(double reward, Action? callback, ChestSkin skin) => Open(callback);

    public override void Exit()
    {
        base.Exit();
        var callback = _callback;
        _callback = null;
        callback?.Invoke();
    }

    private void Open(Action? callback)
    {
        _callback = callback;
        Open();
    }

    public static Box Build() => Kit.Popup(new PopupChest(), ContentData.getLabelText("PopupChest_Title"));
}
