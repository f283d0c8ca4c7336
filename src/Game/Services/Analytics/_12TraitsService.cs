using System.Security.Cryptography;
using System.Text;

namespace Brimvale;

/// <summary>
/// The player as surveys and events know him: this installation's number, encrypted with a key that only the survey's host shares.
/// </summary>
public static class _12TraitsService
{
    private const string Installation = "InstallationId";
    private const string Token = "token=";
    private const int KeyLength = 32;

    private static ref string? playerIdCache => ref Device.Current.PlayerId;

    private static ServiceAddresses Addresses => Runtime.Current.Services.Get<ServiceAddresses>();

    private static byte[] Key => Encoding.ASCII.GetBytes(Addresses.SurveyKey);

    /// <summary>Without a key the player stays unknown.</summary>
    public static bool HasId => Key.Length == KeyLength;

    /// <summary>There is a survey, and this player can be told apart in it.</summary>
    public static bool HasSurvey => HasId && Addresses.SurveyHost is { Scheme: "https" };

    /// <summary>This installation's own number, which leaves the game only encrypted.</summary>
    private static string PlayerId
    {
        get
        {
            if (!Preferences.Has(Installation)) Preferences.Set(Installation, Guid.NewGuid().ToString());
            return Preferences.GetString(Installation);
        }
    }

    /// <summary>The same at every start; empty while the player is unknown.</summary>
    public static string GetPlayerId() => playerIdCache ?? (HasId ? playerIdCache = EncryptPlayerId() : "");

    public static string EncryptPlayerId() => EncryptPlayerId(PlayerId, Key);

    public static string EncryptPlayerId(string id, byte[] key) => Convert.ToHexString(Encrypt(Encoding.UTF8.GetBytes(id), key));

    /// <exception cref="FormatException">It isn't hexadecimal.</exception>
    /// <exception cref="CryptographicException">Another key made it.</exception>
    public static string DecodeToken(string token) => Encoding.UTF8.GetString(Decrypt(Convert.FromHexString(token), Key));

    // The same text must always give the same number, and the survey's host reads just this form.
    public static byte[] Encrypt(byte[] data, byte[] key)
    {
        using var cipher = Aes.Create();
        cipher.Key = key;
        return cipher.EncryptEcb(data, PaddingMode.PKCS7);
    }

    public static byte[] Decrypt(byte[] data, byte[] key)
    {
        using var cipher = Aes.Create();
        cipher.Key = key;
        return cipher.DecryptEcb(data, PaddingMode.PKCS7);
    }

    public static Uri CreateSurveyLink() => new(Addresses.SurveyHost!, "/s3/Quarn-Brimvale?playerid=" + EncryptPlayerId());

    /// <summary>Sends the player to the survey. The game waits in the background, whether he answers or not.</summary>
    public static void OpenSurvey()
    {
        if (HasSurvey) _ = Runtime.Current.Services.Get<Browser>().Open(CreateSurveyLink());
    }

    /// <summary>The survey sends the player back with a token that proves that he, and nobody else, has answered.</summary>
    public static void ApplicationOndeepLinkActivated(string url)
    {
        if (url.Split('?') is not [_, var query] || !query.StartsWith(Token, StringComparison.Ordinal) || !HasId) return;
        try
        {
            var isOwn = DecodeToken(query.Replace(Token, "")) == EncryptPlayerId();
            if (isOwn && !GameDataService.GameData.HasReceivedSurveyReward) UI.OpenFeedbackCollectPopup();
        }
        catch (Exception wrong) when (wrong is FormatException or CryptographicException)
        {
            Log.Warning("A link from the survey has no valid token.");
        }
    }
}

public sealed partial class Device
{
    internal string? PlayerId;
}
