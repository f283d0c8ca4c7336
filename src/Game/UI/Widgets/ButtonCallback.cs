namespace Brimvale;

/// <summary>The usual button. What it does is given to it at any time; that also enables it again.</summary>
public class ButtonCallback : ButtonBase
{
    public ButtonCallback() { }

    public ButtonCallback(Action action) => callback = action;

    public void Init(Action action)
    {
        callback = action;
        enable = true;
    }
}

/// <summary>Closes the popup that it stands in.</summary>
public sealed class PopupButtonExit : ButtonBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        callback = Close;
    }

    public void Close()
    {
        enable = true;
        if (Object.GetInParents<Popup>() is not { } popup) return;
        popup.PreExit();
        popup.Exit();
    }
}

/// <summary>Leaves the screen that covers the game.</summary>
public sealed class ButtonExitLayer : ButtonBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        callback = () =>
        {
            enable = true;
            UI.ExitLayer();
        };
    }
}
