namespace Brimvale;

/// <summary>Offers something for a short film, and hands it over.</summary>
public sealed class PopupAdConfirm : Popup
{
    private IAdConfirmCallback? _callbacks;

    public void Open(IAdRitterConfirmCallback callbacks) => OpenCollectPage(callbacks);

    public void OpenCollectPage(IAdConfirmCallback callbacks)
    {
        _callbacks = callbacks;
        Open();
    }

    public override void Exit()
    {
        base.Exit();
        var callbacks = _callbacks;
        _callbacks = null;
        callbacks?.OnAborted();
    }

    public static Box Build() => Kit.Popup(new PopupAdConfirm(), ContentData.getLabelText("PopupAdConfirm_Title"));
}
