using Halcyforge;

namespace Brimvale.Controls;

/// <summary>The battle: knights, orks and the boss fight here while the world is open.</summary>
public sealed partial class Battlefield : APIModel
{
    [field: ThreadStatic]
    public static Battlefield? Current { get; private set; }

    public override Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        return Task.CompletedTask;
    }

    /// <summary>The fight that went on while the player was away.</summary>
    public static void ApplyIdleFight()
    {
    }

    public static void RefreshBattleStatus()
    {
    }

    public static void RefreshKnights()
    {
    }

    public static void LevelKnight(int id, int levels)
    {
    }
}
