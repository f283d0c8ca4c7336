namespace Brimvale;

public enum AuthStatus
{
    NotAvailable,
    Authenticated,
}

/// <summary>Where a player's account lives: who he is, a store of named texts, and what his family sees of him.</summary>
public interface IGameServicesKit
{
    bool IsAvailable { get; }

    bool IsAuthenticated { get; }

    event Action<AuthStatus>? AuthStatusChanged;

    /// <summary>With success or not, once for each <see cref="Synchronize"/>; on the game's thread.</summary>
    event Action<bool>? SynchronizeCompleted;

    /// <summary>Signs in with what the player has chosen before. Without that nothing happens, and nobody is asked.</summary>
    void Authenticate();

    void SignOut();

    /// <summary>As of the last synchronisation and the changes since.</summary>
    string? GetString(string key);

    /// <summary>Sent with the next synchronisation.</summary>
    void SetString(string key, string text);

    /// <summary>What lies under this key was sent from here, and nobody has replaced it since.</summary>
    bool IsOwn(string key);

    /// <param name="saves">Their keys. The first one must be whole; others wait if they aren't.</param>
    void Synchronize(params string[] saves);

    void ReportScore(string board, long value);
}
