namespace Brimvale;

/// <summary>
/// Hands over a link that leads from a web page back into the game. The system starts the program with it; that program leaves it
/// in the data folder, where the game that is open finds it as soon as the player looks at it again.
/// </summary>
public sealed class DeepLinks : Component
{
    private const string FileName = "Link.txt";
    private const int Longest = 4096;

    public static SceneObject Build() => new("DeepLinks", new DeepLinks());

    /// <summary>Where nothing can be written the link is lost, and the game is played all the same.</summary>
    public static void Leave(string dataFolder, string link)
    {
        try
        {
            SafeFile.Write(Path.Combine(dataFolder, FileName), link);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The link can't be handed over: {failure.Message}");
        }
    }

    protected override void OnStarted() => StartRoutine(Follow());

    protected override void OnPlayed(bool isPlayed)
    {
        if (isPlayed) StartRoutine(Follow());
    }

    private static IEnumerator<Wait> Follow()
    {
        var file = Path.Combine(Runtime.Current.Options.DataFolder, FileName);
        if (!File.Exists(file)) yield break;
        yield return Wait.Until(static () => UI.HasLoadedCompletely && UI.IsGameFree);
        if (Take(file) is { } link) _12TraitsService.ApplicationOndeepLinkActivated(link);
    }

    private static string? Take(string file)
    {
        try
        {
            var link = new FileInfo(file) is { Exists: true, Length: <= Longest } ? File.ReadAllText(file) : null;
            File.Delete(file);
            return link;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A link back into the game can't be read: {failure.Message}");
            return null;
        }
    }
}
