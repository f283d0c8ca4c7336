/*
 * Joins the battle as an entity and writes, tick by tick, the damage per second of each group and
 * its share of FinalDPS. Boot hangs the view over the battlefield only if one is live; Destroy
 * removes the view before the base class ends its own part.
 */
using Brimvale.Entities;

namespace Brimvale.Developer;

/// <summary>Who deals how much of the damage.</summary>
public sealed class BattlefieldDebug : Controls.BattleEntity
{
    private readonly View _view = new();

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        await base.Boot(arguments);
        if (Controls.Views.BattlefieldView.Current.Live() is { } place) Measure.HangOn(_view, place.Object, new Vector2(0, -420));
    }

    public override void OnBattleTick(BattleFieldState state) => _view.OnTick(state);

    public override Task Destroy()
    {
        _view.DestroyObject();
        return base.Destroy();
    }

    private sealed class View : Measure
    {
        public void OnTick(BattleFieldState state)
        {
            var total = state.FinalDPS;
            // The shares are measured against FinalDPS, not against the sum of the lines: 50 of
            // 200 reads 25.00%.
            Write(Line("all", total), Line("wizard", state.WizardDPS), Line("druid", state.DruidDPS), Line("knights", state.DPS), Line("weapon", state.WeaponDPS));

            // Of nothing everybody has nothing.
            string Line(string name, double value) => FormattableString.Invariant($"{name} {ToolCollection.GetNumberString(value)} ({(total > 0 ? value / total * 100 : 0):F2}%)");
        }
    }
}
