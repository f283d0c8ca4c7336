using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls.Views;

/// <summary>An ork or the boss on the field: walks from place to place, fights, takes damage and falls.</summary>
public sealed partial class OrkProviderView : APIViewBehaviour<IOrkProviderService>
{
    private static readonly GridCell nowhere = new(-1, -1);

    /// <summary>The part of a way after which the enemy counts as arrived.</summary>
    private const float Arrival = 0.8f;

    private double _maxHP;
    private GridCell _target;
    private Vector2 _from;
    private Vector2 _to;
    private float _wait;
    private float _walked;
    private float _way;

    /// <summary>Where the enemy stands; nowhere while he walks.</summary>
    public GridCell GridPosition { get; private set; } = nowhere;

    public double HP { get; set; }

    public bool IsFighting { get; private set; }

    public bool IsWalking { get; private set; }

    public bool IsDead { get; private set; }

    /// <summary>Multiplies how fast he walks.</summary>
    public float Speed { get; set; } = 1;

    public void Boot(double hp, double maxHP)
    {
        HP = hp;
        _maxHP = maxHP;
        Health.Hide();
        Appear();
    }

    public void SetPosition(Vector2 position, GridCell cell)
    {
        Object.Position = position;
        StandAt(cell);
    }

    private void StandAt(GridCell cell)
    {
        GridPosition = cell;
        // Those below and those in front stand before the others.
        Object.Order = 20 - cell.x + 5 * (IsGiant ? MiddleRow : cell.y);
    }

    /// <summary>Walks in so many seconds at the usual speed. The rows of a new wave don't start all at once.</summary>
    public void MoveTo(Vector2 position, GridCell cell, bool isBoot, float walkSpeed, float seconds)
    {
        (_from, _to, _target) = (Object.Position, position, cell);
        if (IsGiant) Figure.Object.Position = new(GiantDistance, (cell.y - MiddleRow) * BattlefieldView.RowHeight);
        _wait = !isBoot ? 0 : cell.y switch { 0 => 0.3f, 2 => 0.6f, _ => 0 };
        (_walked, _way) = (0, seconds);
        Speed = walkSpeed;
        GridPosition = nowhere;
        IsWalking = true;
        Figure.Keep("walk");
    }

    protected override void OnEndOfFrame()
    {
        if (_way == 0) return;
        if (_wait > 0)
        {
            _wait -= Time.Delta;
            return;
        }
        _walked += Time.Delta * Speed;
        var part = Math.Min(_walked / _way, 1);
        Object.Position = part < 1 ? Vector2.Lerp(_from, _to, part) : _to;
        if (part == 1) _way = 0;
        if (!IsWalking || part < Arrival) return;
        IsWalking = false;
        StandAt(_target);
        // May send him on at once.
        Service.OnOrkMovedToNewPosition(_target);
    }

    public void Fight()
    {
        if (IsFighting) return;
        IsFighting = true;
        var swing = Figure.Keep("attack");
        swing.Time = Figure.Phase * swing.Length;
    }

    public void Idle()
    {
        if (IsWalking) return;
        IsFighting = false;
        FeelMagic(false);
        ContinueWithLastAction();
    }

    public void ContinueWithLastAction()
    {
        if (IsDead || IsWalking) return;
        Figure.Keep(!IsFighting ? "idle" : IsStunned ? "stunned" : "attack");
    }

    /// <summary>A frame of the fight for the foremost of a row.</summary>
    public void OnBattleTick(BattleFieldState state)
    {
        Speed = state.OrkSpeed;
        if (!IsFighting) return;
        FeelMagic(state.SpecialFighterDPS > 0);
        if (!state.IsBossFight) Health.Show();
        Damage(state.DPSTickPerRow);
    }

    public void Damage(double attack)
    {
        HP -= attack;
        Service.OnOrkDamage(HP, GridPosition);
        if (HP <= 0) Die();
    }

    private void Die()
    {
        IsFighting = false;
        IsDead = true;
        _way = 0;
        Health.Hide();
        FeelMagic(false);
        Service.OnOrkIsDead(this);
        Fall();
    }
}
