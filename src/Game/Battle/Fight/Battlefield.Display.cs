using Brimvale.Controls.Views;

namespace Brimvale.Controls;

/// <summary>What the fight shows around the battlefield.</summary>
public sealed partial class Battlefield
{
    /// <summary>A boss with less of his strength left has only just won.</summary>
    private const double Close = 0.15;

    private void ShowFight()
    {
        Weapon.instance.Live()?.SetState(WeaponData.State.startFight);
        if (UI.instance.Live()?.battleProgressBar is { } bar)
        {
            bar.UpdateBattleStatus(BattlefieldFightStateService.GetCurrentState());
            bar.Show();
        }
        ShowButtons(true);
    }

    /// <summary>The boss waits: the army is weighed by its knights alone.</summary>
    public void ShowBattlePanel()
    {
        var state = BattlefieldFightStateService.GetCurrentState();
        state.WeaponDPS = state.WizardDPS = state.DruidDPS = 0;
        ShowButtons(true);
        UI.instance.Live()?.battleProgressBar.UpdateBattleStatus(state);
        if (BattlePanel.Current.Live() is not { } panel) return;
        panel.Show();
        panel.RefreshBattlePanel(state);
        CameraDrag.instance.Live()?.RevealBattlefield();
    }

    private void ShowDefeat()
    {
        var state = BattlefieldFightStateService.GetCurrentState();
        var wasClose = state.RestTotalHP < Close * state.TotalHP;
        BattlefieldView.Current.Live()?.Taunt.Mock(wasClose);
        // Who comes back reads first what his kingdom earned.
        if (!UI.IsWelcomeBackDue()) Alert.SetAlert(ContentData.getLabelText(wasClose ? "Guide_BossNearlyWon" : "Guide_BossLost"));
    }

    private static void ShowVictory()
    {
        UI.instance.Live()?.battleProgressBar.SetFinishStatus();
        BattleField.instance.Live()?.SetFinishState();
        RefreshBattleStatus();
    }

    public void OnBattlefieldInactive() => ShowButtons(Tutorial.HasReached(WorldData.TurorialState.enableArmy));

    private static void ShowButtons(bool show)
    {
        if (BattleField.instance.Live() is not { } field) return;
        if (field.buttonCasern.Live() is { } barracks) barracks.Active = show;
        if (field.SpecialFighterButtonLeft is { } left) left.Active = show;
        if (field.SpecialFighterButtonRight is { } right) right.Active = show;
    }
}
