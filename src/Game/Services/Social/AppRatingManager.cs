namespace Brimvale;

/// <summary>Asks for a rating at a good moment.</summary>
public static class AppRatingManager
{
    public static void RequestReview()
    {
    }
}
