namespace Brimvale;

/// <summary>Leads a new player through the first steps.</summary>
public static class Tutorial
{
    /// <summary>At the start of a world.</summary>
    public static void Init() => DataService.data.turorialState = WorldData.TurorialState.BuyNextTarget;

    /// <summary>One step on from the current one.</summary>
    public static void SetNextState()
    {
    }
}
