using System.Globalization;
using Brimvale.Entities;

namespace Brimvale;

/// <summary>
/// The battle at the foot of the main screen: the field that is fought for, the enemies that are left, what they can still take,
/// and the army's damage.
/// </summary>
public sealed class BattleProgressBar : Component
{
    /// <summary>From here on every second counts, and is seen to.</summary>
    private const int LastSeconds = 10;

    private readonly NumberText _defense;
    private readonly NumberText _attack;
    private int _field = -1;
    private int _enemies = -1;
    private int _seconds = -1;
    private double _dps = -1;

    public BattleProgressBar(LabelBox defenseLabel, LabelBox attackLabel) =>
        (this.defenseLabel, this.attackLabel, _defense, _attack) = (defenseLabel, attackLabel, new(defenseLabel), new(attackLabel));

    /// <summary>The number of the field behind the wall.</summary>
    public required LabelBox parcelLabel { get; init; }

    /// <summary>Behind the last wall of the last kingdom waits no field, but she, until the story has come to its happy end.</summary>
    public required Box Princess { get; init; }

    public required LabelBox enemyCountLabel { get; init; }

    public required Box enemies { get; init; }

    public required LabelBox countDownLabel { get; init; }

    public required Box countdown { get; init; }

    public required Bar BattleProgressHPBar { get; init; }

    public LabelBox defenseLabel { get; }

    public LabelBox attackLabel { get; }

    public static Box Build()
    {
        var field = Kit.Shield("Field", "1").At(Anchor.Fill);
        var princess = new Box("Princess", new Image("characters/princess")) { Anchor = Anchor.Fill, Active = false };
        var count = Kit.Title("Count", "", 34);
        var enemies = new Row("Enemies", Kit.Icon("Skull", "icons/skull", 46), count) { Spacing = 6, MinSize = new(108, 0) };
        var seconds = Kit.Title("Seconds", "", 34, color: Tone.Gold);
        var countdown = new Row("Countdown", Kit.Icon("Clock", "icons/clock", 46), seconds) { Spacing = 6, MinSize = new(108, 0), Active = false };
        var bar = Kit.Bar("HitPoints", Hue.Red).Growing();
        var attack = Kit.Title("Attack", "0", 38, color: Tone.Gold);
        return new Row("BattleProgress",
            new Image("interface/dark-panel"),
            new Box("Shield", field, princess) { Size = new(92, 116) },
            enemies,
            countdown,
            bar,
            new Row("Army", Kit.Icon("Swords", "icons/swords", 46), attack) { Spacing = 8, MinSize = new(178, 0) },
            new BattleProgressBar(bar.Label, attack)
            {
                parcelLabel = field, Princess = princess, enemyCountLabel = count, enemies = enemies, countDownLabel = seconds, countdown = countdown,
                BattleProgressHPBar = bar,
            })
        { Anchor = Anchor.Fill, Padding = new Margin(12, 0, 24, 0), Spacing = 14 };
    }

    /// <summary>Shows the fight as it stands.</summary>
    public void UpdateBattleStatus(BattleFieldState state)
    {
        SetParcelLabel();
        ShowDamage(state.FinalDPS);
        _defense.Show(state.RestTotalHP);
        BattleProgressHPBar.Value = state.TotalHP > 0 ? (float)(state.RestTotalHP / state.TotalHP) : 0;
        enemies.Active = !state.IsBossFight;
        countdown.Active = state.IsBossFight;
        if (state.IsBossFight) ShowSeconds(state.RestBossTime);
        else ShowEnemies(state.TotalAmount - state.DefeatedAmount);
    }

    /// <summary>What the army does a second.</summary>
    public void ShowDamage(double damage)
    {
        if (damage == _dps) return;
        _dps = damage;
        AchievementService.SetTaskProgress("GeneralDPSAmount", damage);
        _attack.Show(damage);
    }

    /// <summary>The field is won.</summary>
    public void SetFinishStatus()
    {
        _defense.Show(0);
        BattleProgressHPBar.Value = 0;
        countdown.Active = false;
    }

    /// <summary>Unless nobody fights yet in this kingdom.</summary>
    public void Show()
    {
        if (DataService.data.Battlefield.battleState != BattleData.BattleState.inactive) Active = true;
    }

    public void Hide() => Active = false;

    public void SetParcelLabel()
    {
        Princess.Active = BattleField.IsHappyEndNear;
        parcelLabel.Active = !Princess.Active;
        // Who comes for revenge wants the last field back.
        var field = Math.Min(DataService.data.ParcelDataCollection.ParcelDatas.Count + 1, ParcelService.GetSlotCount());
        if (field == _field) return;
        _field = field;
        parcelLabel.Text = field.ToString(CultureInfo.InvariantCulture);
    }

    public void ResetLabel()
    {
        (_enemies, _seconds) = (-1, -1);
        countDownLabel.Text = enemyCountLabel.Text = "";
    }

    private void ShowEnemies(int count)
    {
        if (count == _enemies) return;
        _enemies = count;
        enemyCountLabel.Text = count.ToString(CultureInfo.InvariantCulture);
    }

    private void ShowSeconds(double rest)
    {
        var seconds = (int)Math.Round(rest, MidpointRounding.AwayFromZero);
        if (seconds == _seconds) return;
        _seconds = seconds;
        countDownLabel.Color = seconds > LastSeconds ? Tone.Gold : Tone.TooDear;
        countDownLabel.Label.animLabel = seconds < LastSeconds;
        countDownLabel.SetLabel(ToolCollection.GetSecondsString(seconds, "00"));
    }
}
