using Halcyforge;

namespace Brimvale;

/// <summary>The entities of the kingdom, whose classes stand in namespaces of their own.</summary>
public sealed partial class Session
{
    internal IoCContainer? Container;
    internal Controls.BrimvaleGame? Game;
    internal Controls.PlayerData? PlayerEntity;
    internal Controls.BrimvalePlayer? Account;
    internal Controls.CloudPlayerData? Cloud;
    internal Controls.Battlefield? Battlefield;
    internal Controls.Views.BattlefieldView? BattlefieldView;
    internal Action? FightStarts;
    internal Action? FightEnds;
    internal bool SuppressesEvents;
}
