namespace Brimvale;

/// <summary>Offers something for a video.</summary>
public interface IAdConfirmCallback
{
    string Context { get; }

    void OnConfirmed();

    void OnAborted();
}

/// <summary>Offers levels of a knight for a video.</summary>
public interface IAdRitterConfirmCallback : IAdConfirmCallback
{
    int AmountLevels { get; }

    Picture RitterIcon { get; }
}
