namespace Brimvale;

/// <summary>Good moments to ask for a rating. Nobody is asked yet.</summary>
public static class AppRatingManager
{
    public static void RequestReview() { }
}
