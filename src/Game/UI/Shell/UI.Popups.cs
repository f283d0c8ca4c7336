namespace Brimvale;

public sealed partial class UI
{
    private const string PopupPath = "Popups/";

    private readonly Dictionary<string, Popup> _popups = [];

    public enum PopupState
    {
        open,
        close,
    }

    public static PopupState popupState
    {
        get => Session.Current.PopupState;
        private set => Session.Current.PopupState = value;
    }

    /// <summary>The one that opened last.</summary>
    public static Popup? currentPopup
    {
        get => Session.Current.CurrentPopup;
        private set => Session.Current.CurrentPopup = value;
    }

    public static bool IsAnyPopupOpen => popupState == PopupState.open;

    /// <summary>Nothing covers the game: most openers ask for that.</summary>
    public static bool IsGameFree => instance.Live() is { state: State.game, IsActive: true } && !IsAnyPopupOpen;

    /// <summary>A popup, built from its template "Popups/NAME" when it is first needed, hidden until it is opened.</summary>
    public static T PopupOf<T>() where T : Popup => (T)PopupOf(typeof(T).Name);

    private static Popup PopupOf(string name)
    {
        var ui = instance.Live() ?? throw new InvalidOperationException($"{name} needs the main screen.");
        if (ui._popups.TryGetValue(name, out var known) && !known.IsDestroyed) return known;
        var root = Runtime.Current.Scenes.Add(Runtime.Current.Services.Get<Templates>().Create(PopupPath + name));
        var popup = root.GetInChildren<Popup>()!;
        ui._popups[name] = popup;
        popup.Active = false;
        return popup;
    }

    /// <summary>
    /// The only way in which a popup counts as open or closed; the popup's base calls it. One that another had covered is then the current
    /// one again: whoever comes back while a chest lies before him opens it after the welcome.
    /// </summary>
    public static void SetPopupState(PopupState newState, Popup? popup = null)
    {
        SoundFX.RestoreVolume();
        if (newState == PopupState.close && instance.Live()?.TopPopup() is { } covered)
        {
            (popupState, currentPopup) = (PopupState.open, covered);
            SetPressedUIElement(true);
            return;
        }
        (popupState, currentPopup) = (newState, popup);
        if (instance.Live() is not { } ui) return;
        if (newState == PopupState.open)
        {
            popup?.Object.Order = (ui.TopPopup()?.Object.Order ?? Depth.Popup) + 1;
            return;
        }
        ShopPlayerDataService.CheckOffers();
        UpdateAchievements();
    }

    private Popup? TopPopup()
    {
        Popup? top = null;
        foreach (var popup in _popups.Values)
            if (popup.IsActive && (top == null || popup.Object.Order > top.Object.Order)) top = popup;
        return top;
    }
}

public sealed partial class Session
{
    internal UI.PopupState PopupState;
    internal Popup? CurrentPopup;
}
