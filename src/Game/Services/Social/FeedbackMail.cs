namespace Brimvale;

/// <summary>A letter to the makers.</summary>
public static class FeedbackMail
{
    private const string Subject = "Brimvale Feedback";

    private static string? Address => Runtime.Current.Services.Get<ServiceAddresses>().FeedbackMail;

    public static bool IsPossible => !string.IsNullOrEmpty(Address);

    /// <summary>Begins a letter with this text. False without an address or a mail program.</summary>
    public static async Task<bool> Begin(string text) => Address is { Length: > 0 } address && await Runtime.Current.Services.Get<Browser>().Write(address, Subject, text);

    /// <summary>Opens the player's mail program, or else gives him the address to take along.</summary>
    public static async void Write()
    {
        if (Address is not { Length: > 0 } address || await Runtime.Current.Services.Get<Browser>().Write(address, Subject)) return;
        Runtime.Current.Services.Get<Clipboard>().Copy(address);
        Alert.SetAlert(ContentData.getLabelText("Feedback_Copied", address));
    }
}
