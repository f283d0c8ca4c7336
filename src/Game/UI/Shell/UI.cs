namespace Brimvale;

/// <summary>The main screen: its counters and buttons, one layer or one popup at a time.</summary>
public sealed partial class UI : Component
{
    public enum State
    {
        game,
        map,
        shop,
        quests,
        settings,
        casern,
        achievements,
        globalBoosts,
        parcelSelectView,
        managerSelectView,
        abholerSelectView,
        socialCenter,
        BoostResearch,
        PrincessDialog,
    }

    public enum PopupState
    {
        open,
        close,
    }

    [field: ThreadStatic]
    public static UI? instance { get; private set; }

    [field: ThreadStatic]
    public static PopupState popupState { get; private set; }

    [field: ThreadStatic]
    public static Popup? currentPopup { get; private set; }

    [field: ThreadStatic]
    public static bool pressUIElement { get; private set; }

    [field: ThreadStatic]
    public static bool isLocked { get; set; }

    [field: ThreadStatic]
    public static bool videoPlayerIsOpen { get; set; }

    [field: ThreadStatic]
    public static bool adIsOpen { get; set; }

    [field: ThreadStatic]
    public static bool isInit { get; private set; }

    [field: ThreadStatic]
    public static bool HasLoadedCompletely { get; private set; }

    [ThreadStatic]
    private static bool _hideWelcomeBack;

    public static bool showWelcomeBack { get => !_hideWelcomeBack; set => _hideWelcomeBack = !value; }

    public static bool IsAnyPopupOpen => popupState == PopupState.open;

    public State state { get; private set; }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed() => instance = null;
}
