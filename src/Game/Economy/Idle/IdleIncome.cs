namespace Brimvale;

/// <summary>
/// What fields and collectors bring home a second. A collector turns back as soon as his bag is full, so gold of near fields costs him
/// a short way and only what he can carry beyond it a long one: another field never makes the income less.
/// </summary>
/// <param name="capacity">Gold that all collectors together can carry.</param>
/// <param name="loading">Seconds that they need to fill their bags.</param>
/// <param name="way">Seconds from one field to the next and back.</param>
public struct IdleIncome(double capacity, double loading, double way)
{
    /// <summary>The part of their time that the collectors have left.</summary>
    private double _free = 1;

    private double _carriedFromLast = capacity / (loading + way);

    public double Rate { get; private set; }

    /// <summary>What the fields produce, carried home or not.</summary>
    public double Grown { get; private set; }

    /// <summary>What the collectors could bring home if the last field had gold without end.</summary>
    public readonly double Carried => Rate + _free * _carriedFromLast;

    public readonly bool IsFull => _free <= 0;

    /// <summary>The next field on the way from the castle.</summary>
    /// <param name="place">From 1.</param>
    /// <param name="grown">Gold that it produces a second; 0 when nobody works there by himself.</param>
    public void Add(int place, double grown)
    {
        _carriedFromLast = capacity / (loading + way * place);
        Grown += grown;
        var room = _free * _carriedFromLast;
        Rate += Math.Min(grown, room);
        _free = grown < room ? _free - grown / _carriedFromLast : 0;
    }
}
