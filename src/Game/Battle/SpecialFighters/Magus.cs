namespace Brimvale;

/// <summary>A place on the wall for a special fighter.</summary>
public sealed partial class Magus : Component
{
    public static void OnMagusPurchased(BoostResearchType type)
    {
    }

    public static void RefreshByLab()
    {
    }
}
