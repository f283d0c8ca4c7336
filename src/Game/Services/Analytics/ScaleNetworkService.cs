namespace Brimvale;

/// <summary>Reports the films that players ask for to the live operations.</summary>
public static class ScaleNetworkService
{
    public static void OnAdRequest() => Report("AdRequest");

    public static void OnAdStart() => Report("AdStart");

    public static void OnAdEnd() => Report("AdEnd");

    private static void Report(string what) => FirebaseManager.Send(FirebaseManager.Sinks.LiveOperations, what);
}
