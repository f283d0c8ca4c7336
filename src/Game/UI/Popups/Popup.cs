namespace Brimvale;

/// <summary>A dialog over the game. One is open at a time; each is built at its first opening and reused. See UI/Kit/README.md.</summary>
public abstract class Popup : Component, IPopUp
{
    private const float SmallScale = 0.95f;
    private const float OpenSeconds = 0.3f;
    private const float CloseSeconds = 0.18f;

    private PopupButtonExit? _buttonExit;
    private PopupButtonConfirm? _buttonConfirm;

    /// <summary>The close button, if there is one.</summary>
    public PopupButtonExit? buttonExit => _buttonExit ??= Object.GetInChildren<PopupButtonExit>();

    public PopupButtonConfirm? buttonConfirm => _buttonConfirm ??= Object.GetInChildren<PopupButtonConfirm>();

    /// <summary>While it is set the confirm button ignores touches.</summary>
    public bool lockConfirmButton { get; set; }

    /// <summary>What the confirm button would pay.</summary>
    public double requestedPrice { get; set; }

    /// <summary>The number of levels that the confirm button would buy.</summary>
    public int availableLevel { get; set; }

    /// <summary>The player looks something up outside the game for it, and wants to find it again: the welcome waits.</summary>
    public virtual bool LeadsOutside => false;

    public virtual void Open()
    {
        SoundFX.PlaySound("OpenPopup");
        Afterimage.ForgetAll();
        UI.SetPressedUIElement(true);
        UI.SetPopupState(UI.PopupState.open, this);
        Motion.Cancel(Object);
        Object.Scale = new Vector2(SmallScale);
        Object.Resize(1, OpenSeconds).With(Ease.OutBack).Unscaled();
        Active = true;
        // The next touch finds it already.
        (Object as Box)?.ArrangeNow();
        lockConfirmButton = false;
        buttonExit?.enable = true;
        buttonConfirm?.enable = true;
    }

    /// <summary>Closes without a sound.</summary>
    public virtual void Hide()
    {
        Vanish();
        UI.SetPopupState(UI.PopupState.close);
    }

    /// <summary>Before the close button closes the popup.</summary>
    public virtual void PreExit() { }

    public virtual void Exit()
    {
        if (UI.isLocked) return;
        SoundFX.PlaySound("ClosePopup");
        Vanish();
        UI.SetPressedUIElement(false);
        UI.SetPopupState(UI.PopupState.close);
    }

    /// <summary>Without the player's doing: its time is up, say.</summary>
    protected void CloseItself()
    {
        Exit();
        if (!Active) LateTaps.Catch();
    }

    /// <summary>Gone at once for all who ask, while its picture still fades.</summary>
    private void Vanish()
    {
        Afterimage.Leave(Object, CloseSeconds);
        Active = false;
    }

    public virtual void OnVideoError()
    {
        buttonConfirm?.enable = true;
        Alert.SetAlert(ContentData.getLabelText("netConnectionAlert"));
    }

    public virtual void OnVideoComplete(bool videoComplete) { }

    public virtual void Comfirm() { }
}
