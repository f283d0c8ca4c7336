namespace Brimvale.Bots.Habits;

/// <summary>Takes what popups offer that open by themselves, and closes the others.</summary>
internal sealed class Answers(Hands hands) : IHabit
{
    private const double Moment = 0.3;

    public bool Act()
    {
        if (!UI.IsAnyPopupOpen) return false;
        if (!Answer(UI.currentPopup!)) hands.Wait(Moment);
        return true;
    }

    private bool Answer(Popup popup)
    {
        switch (popup)
        {
            case PopupChest chest:
                return hands.Finger.Tap(chest, chest.IsOpen ? "Collect" : "Open");
            case PopupBackAgain back:
                if (back.Content.Active && hands.Finger.Tap(back, "Watch")) hands.WatchFilm();
                hands.Finger.Tap(back, "Collect");
                hands.Finger.Settle();
                return true;
            case PopupPrestigeKey:
                return hands.Finger.Tap(popup, "Collect");
            default:
                hands.Buyer.Close(popup);
                return true;
        }
    }
}

/// <summary>Goes back to the kingdom.</summary>
internal sealed class LeaveLayers(Hands hands) : IHabit
{
    public bool Act()
    {
        if (UI.Layer<LayerBase>() == null) return false;
        hands.Buyer.Leave();
        return true;
    }
}
