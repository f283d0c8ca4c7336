namespace Brimvale;

/// <summary>A dialog over the game. One is open at a time; each is built at its first opening and reused.</summary>
public abstract class Popup : Component, IPopUp
{
    public bool lockConfirmButton { get; set; }

    /// <summary>The blur behind the popup is blue.</summary>
    public bool isblueBlur { get; set; }

    /// <summary>What the confirm button would pay.</summary>
    public double requestedPrice { get; set; }

    /// <summary>The number of levels that the confirm button would buy.</summary>
    public int availableLevel { get; set; }

    public virtual void Open() => UI.SetPopupState(UI.PopupState.open, this, isblueBlur);

    public virtual void Hide() => UI.SetPopupState(UI.PopupState.close, null, false);

    public virtual void PreExit() { }

    public virtual void Exit() => UI.SetPopupState(UI.PopupState.close, null, false);

    public virtual void OnVideoError() { }

    public virtual void OnVideoComplete(bool videoComplete) { }

    public virtual void CloseOnStartVideo() { }

    public virtual void CloseOnVideoComplete() { }

    public virtual void OnGetVideo() { }

    public virtual void Comfirm() { }
}
