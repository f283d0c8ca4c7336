/*
 * Holds the kinds of orks and bosses, each kind's id being its position in its list. Complete
 * writes these ids over whatever was there, so it must run before Get can find the right entry.
 */
namespace Brimvale.DTO;

public sealed class OrksCollection : IAuthored
{
    public List<OrkConfig> Orks { get; set; } = null!;

    /// <summary>
    /// The list itself, not a copy: later changes to Orks show here.
    /// </summary>
    public IReadOnlyList<IOrkGameConfig> OrkGameConfigs => Orks;

    public OrkConfig? Get(int id) => Orks.Find(ork => ork.ID == id);

    void IAuthored.Complete()
    {
        // The third ork gets 2; inserting one before it shifts that to 3.
        for (var i = 0; i < Orks.Count; i++) Orks[i].ID = i;
    }
}

public sealed class OrkConfig : IOrkGameConfig
{
    public int ID { get; set; }
    /// <summary>The ork's figure.</summary>
    [Figure] public string Asset { get; set; } = null!;
}

public sealed class BossCollection : IAuthored
{
    public List<BossConfig> Bosses { get; set; } = null!;
    /// <summary>The orks hurry when the knights are strong, up to so many times their usual speed.</summary>
    public float MaxOrksSpeed { get; set; }

    public IReadOnlyList<IOrkGameConfig> OrkGameConfigs => Bosses;

    public BossConfig? Get(int id) => Bosses.Find(boss => boss.ID == id);

    /// <summary>
    /// Throws on an empty list, where Get would return null.
    /// </summary>
    public BossConfig First() => Bosses[0];

    void IAuthored.Complete()
    {
        for (var i = 0; i < Bosses.Count; i++) Bosses[i].ID = i;
    }
}

public sealed class BossConfig : IOrkGameConfig
{
    public int ID { get; set; }
    /// <summary>The boss's figure.</summary>
    [Figure] public string Asset { get; set; } = null!;
}
