namespace Brimvale;

/// <summary>
/// While the game is written, gold on the road counts as still lying on its fields: collectors begin anew at each start, and what
/// they carried would be lost.
/// </summary>
public readonly struct CarriedGold : IDisposable
{
    private readonly (ParcelData Field, double Credit)[] _credits;

    private CarriedGold((ParcelData, double)[] credits) => _credits = credits;

    public static CarriedGold PutBack()
    {
        if (!World.Exists || !DataService.HasData) return new([]);
        var credits = World.instance.parcelList.Select(field => (field.data, field.data.credit)).ToArray();
        foreach (var collector in World.instance.collectorManager.collectorList) collector.PutBack();
        return new(credits);
    }

    public void Dispose()
    {
        foreach (var (field, credit) in _credits) field.credit = credit;
    }
}
