namespace Brimvale;

/// <summary>
/// While the game is written, nobody is on the road: the collectors' gold counts as still lying on its fields, and thieves as in prison
/// already. Both begin anew at each start, and what was under way would be lost.
/// </summary>
public readonly struct OnTheRoad : IDisposable
{
    private readonly (ParcelData Field, double Credit)[] _credits;
    private readonly ThiefData _prison;
    private readonly int _thieves;

    private OnTheRoad((ParcelData, double)[] credits, ThiefData prison, int thieves)
    {
        (_credits, _prison, _thieves) = (credits, prison, thieves);
        prison.ThiefsInPrison += thieves;
    }

    public static OnTheRoad Clear()
    {
        if (!World.Exists || !DataService.HasData) return new([], new(), 0);
        var credits = World.instance.parcelList.Select(field => (field.data, field.data.credit)).ToArray();
        foreach (var collector in World.instance.collectorManager.collectorList) collector.PutBack();
        return new(credits, GameDataService.PlayerData.ThiefData, ThiefService.OnTheWay);
    }

    public void Dispose()
    {
        foreach (var (field, credit) in _credits) field.credit = credit;
        _prison.ThiefsInPrison -= _thieves;
    }
}
