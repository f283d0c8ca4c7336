namespace Brimvale.Controls;

/// <summary>What the fight shows around the battlefield.</summary>
public sealed partial class Battlefield
{
    private static void ShowFight() => ShowButtons(true);

    /// <summary>The boss waits: the army is weighed by its knights alone.</summary>
    public void ShowBattlePanel()
    {
        var state = BattlefieldFightStateService.GetCurrentState();
        state.WeaponDPS = state.WizardDPS = state.DruidDPS = 0;
        ShowButtons(true);
        BattlePanel.Current.Live()?.Show();
    }

    // A boss who waits can be tapped to death: nobody starts that fight any more.
    private static void ShowVictory() => BattlePanel.Current.Live()?.Hide();

    public void OnBattlefieldInactive() => ShowButtons(GameDataService.CurrentWorld!.turorialState >= WorldData.TurorialState.enableArmy);

    private static void ShowButtons(bool show)
    {
        if (BattleField.instance.Live() is not { } field) return;
        if (field.buttonCasern.Live() is { } barracks) barracks.Active = show;
        if (field.SpecialFighterButtonLeft is { } left) left.Active = show;
        if (field.SpecialFighterButtonRight is { } right) right.Active = show;
    }
}
