/*
 * Keeps one list of login records, looked up by key, beside the version that Patch stamps on it.
 */
namespace Brimvale.DTO;

public sealed class LoginDataCollection
{
    public SerializableVersion Version { get; set; }
    public List<LoginData> LoginDatas { get; set; } = null!;

    public LoginData? Get(string key) =>
        LoginDatas.Find(login => string.Equals(login.Key, key, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// Compares as Get does: after "abc", asking for "ABC" returns the same record, and its key
    /// keeps the first spelling.
    /// </summary>
    public LoginData Ensure(string key)
    {
        if (Get(key) is { } known) return known;
        var login = new LoginData { Key = key };
        LoginDatas.Add(login);
        return login;
    }

    public void Patch(GameConfig config) => Version = config.ParcelDefinitionCollection.Version;
}

public sealed class LoginData
{
    public string? Key { get; set; }
    /// <summary>Logged in through this network, and the reward for it was granted.</summary>
    public bool IsLoggedIn { get; set; }
    public bool HasEverLoggedIn { get; set; }
}
