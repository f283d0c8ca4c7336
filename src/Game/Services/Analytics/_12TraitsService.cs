using System.Security.Cryptography;
using System.Text;

namespace Brimvale;

/// <summary>The player as surveys and events know them: a number that leads back to nobody.</summary>
public static class _12TraitsService
{
    private const string Installation = "InstallationId";

    private static ref string? playerIdCache => ref Device.Current.PlayerId;

    /// <summary>The same at every start, and never the stored id itself.</summary>
    public static string GetPlayerId() => playerIdCache ??= Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(GetInstallation())));

    private static string GetInstallation()
    {
        if (!Preferences.Has(Installation)) Preferences.Set(Installation, Guid.NewGuid().ToString("N"));
        return Preferences.GetString(Installation);
    }
}

public sealed partial class Device
{
    internal string? PlayerId;
}
