namespace Brimvale;

/// <summary>Starts a film for the popup that it stands in; grey until one is there.</summary>
public sealed class PopupAdButton : ButtonBase
{
    private Routine? _wait;

    public PopupAdButton() => Refused = static () => Alert.SetAlert(ContentData.getLabelText("checkInternetConnection"));

    public enum ButtonState
    {
        active,
        locked,
    }

    public ButtonState buttonState { get; private set; }

    /// <summary>What the button does where it stands in no popup.</summary>
    public Action? StartVideo { get; init; }

    private static bool IsOnline => IRVNetworkStatus.instance.Live() is not { netState: IRVNetworkStatus.NetState.offline };

    /// <summary>Says what a button with a film on it asks for: of whoever bought the game free of films, nothing.</summary>
    public static void Show(Button button, string textId)
    {
        var isFree = ShopPlayerDataService.IsAdFree();
        button.Find("Content/Icon")!.Active = !isFree;
        button.Text = ContentData.getLabelText(isFree ? "General_Gratis" : textId);
    }

    public void Boot()
    {
        callback = OnClick;
        Lock(!IsOnline || !IronSourceADsService.IsRewardVideoAvailable);
        _wait?.Stop();
        _wait = buttonState == ButtonState.locked && IsActive ? StartRoutine(WaitForFilm()) : null;
    }

    protected override void OnEnabled() => Boot();

    protected override void OnFocus(bool hasFocus)
    {
        if (hasFocus) Boot();
    }

    public override void UpdateValues()
    {
        if (IsActive && IsOnline == (buttonState == ButtonState.locked)) Boot();
    }

    private IEnumerator<Wait> WaitForFilm()
    {
        while (!IsOnline || !IronSourceADsService.IsRewardVideoAvailable) yield return Wait.RealSeconds(0.25f);
        Lock(false);
    }

    private void Lock(bool isLocked)
    {
        buttonState = isLocked ? ButtonState.locked : ButtonState.active;
        if (isLocked) SetInactive();
        else SetActive();
    }

    private void OnClick()
    {
        enable = true;
        if (StartVideo != null) StartVideo();
        else Object.GetInParents<Popup>()?.Comfirm();
    }
}
