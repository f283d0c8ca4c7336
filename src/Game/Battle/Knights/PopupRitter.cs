namespace Brimvale;

/// <summary>Introduces a knight who can be hired.</summary>
public sealed class PopupRitter : Popup
{
    private Action<bool>? _callback;

    public void Open(Action<bool> callback, int ritterID)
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

    public static Box Build() => Kit.Popup(new PopupRitter(), ContentData.getLabelText("PopupRitter_Title"));
}
