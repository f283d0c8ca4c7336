namespace Brimvale;

/// <summary>Has diamonds to hand over, or something else that the player confirms.</summary>
public interface IAdConfirmCallback
{
    int Amount { get; }

    /// <summary>Hands it over.</summary>
    void OnConfirmed();

    /// <summary>The player has it and the popup is gone.</summary>
    void OnTaken() { }

    void OnAborted();
}

/// <summary>Offers levels of a knight for a film.</summary>
public interface IAdRitterConfirmCallback : IAdConfirmCallback
{
    int IAdConfirmCallback.Amount => 0;

    /// <summary>The name of the offer in reports.</summary>
    string Context { get; }

    int RitterId { get; }

    int AmountLevels { get; }

    Picture RitterIcon { get; }
}
