using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls.Views;

/// <summary>Drives the fight, frame by frame.</summary>
public sealed class BattlefieldFightStateView : APIViewBehaviour<IBattlefieldFightStateService>
{
    public bool IsFighting { get; private set; }

    public void OnFightStart() => IsFighting = true;

    public void OnFightEnd() => IsFighting = false;

    protected override void OnFrame()
    {
        if (IsFighting) Service.ProcessFight();
    }
}
