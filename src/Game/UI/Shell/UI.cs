using Brimvale.Entities;
using Halcyforge;

namespace Brimvale;

/// <summary>The main screen: its counters and buttons, one layer or one popup at a time.</summary>
public sealed partial class UI : APIViewBehaviour<IMainUICanvasService>
{
    [field: ThreadStatic]
    public static UI? instance { get; private set; }

    /// <summary>Something of the interface is being touched: the world hears neither taps nor drags.</summary>
    [field: ThreadStatic]
    public static bool pressUIElement { get; private set; }

    /// <summary>Buttons ignore touches, and popups stay open.</summary>
    [field: ThreadStatic]
    public static bool isLocked { get; set; }

    [field: ThreadStatic]
    public static bool videoPlayerIsOpen { get; set; }

    [field: ThreadStatic]
    public static bool adIsOpen { get; set; }

    [field: ThreadStatic]
    public static bool HasLoadedCompletely { get; private set; }

    protected override void OnCreated()
    {
        instance = this;
        popupState = PopupState.close;
        RegisterScreens();
        HideEverything();
        BoosterService.OnBoostersUpdated += OnBoostersUpdated;
    }

    protected override void OnEnabled() => Runtime.Current.Input.KeyPressed += OnKey;

    protected override void OnDisabled() => Runtime.Current.Input.KeyPressed -= OnKey;

    protected override void OnDestroyed()
    {
        BoosterService.OnBoostersUpdated -= OnBoostersUpdated;
        if (instance != this) return;
        instance = null;
        pressUIElement = isLocked = adIsOpen = false;
    }

    public static void SetPressedUIElement(bool press)
    {
        pressUIElement = press;
        if (press) CameraDrag.instance.Live()?.StopCamera();
    }

    /// <summary>Escape closes what the player could close with its button.</summary>
    private void OnKey(string key)
    {
        if (key != "Escape" || isLocked || adIsOpen) return;
        if (TopPopup() is { } popup)
        {
            if (popup.buttonExit is { IsActive: true, enable: true } exit) exit.Close();
        }
        else if (state != State.game)
        {
            ExitLayer();
        }
    }
}
