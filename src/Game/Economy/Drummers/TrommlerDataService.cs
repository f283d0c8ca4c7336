namespace Brimvale;

/// <summary>The saved state of the drummers, who speed up a field or the collectors for a while.</summary>
public static class TrommlerDataService
{
    public static TrommlerPlayerData? GetTrommlerById(int id) => DataService.data.Trommler.Find(drummer => drummer.ID == id);

    public static bool IsTrommlerWorking(int id) => GetTrommlerById(id) is { TrommlerState: TrommlerState.active };
}
