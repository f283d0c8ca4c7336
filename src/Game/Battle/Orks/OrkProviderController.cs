using Brimvale.Controls.Views;
using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Views;

namespace Brimvale.Controller;

/// <summary>
/// Puts enemies on the grid and lets them feel the battle. Every blow may change all of this: nothing is remembered across one.
/// </summary>
public sealed class OrkProviderController : APIController<IOrkProvider>, IOrkProviderService
{
    /// <summary>From one place of a row to the next.</summary>
    public const float StepSeconds = 0.7f;

    private readonly List<OrkProviderView> _activeOrks = [];

    /// <summary>A bit for each row that a knight holds.</summary>
    private int _unlockedRows;

    /// <summary>Enemies still to come.</summary>
    private int _amount;
    private double _maxHP;

    private bool AreAllDead => _activeOrks.Count == 0 && _amount == 0;

    public void BootOrks(int amount, double maxHP)
    {
        _maxHP = maxHP;
        _amount = amount - _activeOrks.Count;
        // A boss who won stands there still: he fights again with all his strength.
        if (amount == 1 && _activeOrks is [var only]) only.HP = maxHP;
        FindUnlockedRows();
        // The wounded stand where they stood. When few are left, the first row would take them all, and they would be whole again.
        FillFromFront(onlyWounded: true);
        FillFromFront(onlyWounded: false);
    }

    public void Refresh()
    {
        FindUnlockedRows();
        for (var row = 0; row < BattlefieldView.Rows; row++)
            if (IsUnlocked(row)) FillFromBehind(Owner.GridService.GetRow(row));
    }

    private bool IsUnlocked(int row) => (_unlockedRows & 1 << row) != 0;

    private void FindUnlockedRows()
    {
        _unlockedRows = 0;
        for (var row = 0; row < BattlefieldView.Rows; row++)
            if (Owner.HasFightingKnight(row)) _unlockedRows |= 1 << row;
    }

    private void FillFromFront(bool onlyWounded)
    {
        for (var y = 0; y < BattlefieldView.Rows; y++)
        {
            if (!IsUnlocked(y)) continue;
            var row = Owner.GridService.GetRow(y);
            foreach (var cell in row.Columns)
            {
                if (_amount <= 0) return;
                var place = new GridCell(cell.Index, y);
                if (cell.Contents != null || (onlyWounded && Owner.GetOrkPlayerData(place) == null)) continue;
                Send(CreateOrk(), cell, from: cell.Position + new Vector2(row.Columns[^1].Position.X, 0), record: place, isBoot: true, Owner.InitSpeed);
            }
        }
    }

    /// <summary>Newcomers close up behind the last who stands, until the last place is taken.</summary>
    private void FillFromBehind(GridRow row)
    {
        var back = row.Columns[^1];
        while (back.Contents == null && _amount > 0)
        {
            var target = back.Index;
            while (target > 0 && row.Columns[target - 1].Contents == null) target--;
            Send(CreateOrk(), row.Columns[target], from: back.Position + new Vector2(row.DistanceBetweenColumns, 0),
                record: new GridCell(back.Index, back.rIndex), isBoot: false, StepSeconds);
        }
    }

    private void Send(OrkProviderView ork, GridColumn target, Vector2 from, GridCell record, bool isBoot, float seconds)
    {
        var cell = new GridCell(target.Index, target.rIndex);
        Owner.GridService.Container.Add(ork.Object);
        ork.Boot(Owner.GetOrkPlayerData(record)?.RestHP ?? _maxHP, _maxHP);
        ork.SetPosition(from, cell);
        ork.MoveTo(target.Position, cell, isBoot, Owner.WalkSpeed, seconds);
        target.Contents = ork;
        _amount--;
    }

    private OrkProviderView CreateOrk()
    {
        var ork = OrkProviderView.Build(Owner.OrksCollection[Owner.GetNextOrkType()].Asset);
        if (Owner.Skin is { Length: > 0 } skin) ork.Figure.Skin = skin;
        ork.Setup(this);
        _activeOrks.Add(ork);
        return ork;
    }

    public OrkProviderView? GetOrkAt(GridCell cell)
    {
        foreach (var ork in _activeOrks)
            if (ork.GridPosition == cell) return ork;
        return null;
    }

    public bool HasOrkAt(GridCell cell) => GetOrkAt(cell) != null;

    public OrkProviderView? FindForemost()
    {
        for (var row = 0; row < BattlefieldView.Rows; row++)
            if (GetOrkAt(new(0, row)) is { } ork) return ork;
        return null;
    }

    public double GetRestHP()
    {
        var hp = _maxHP * _amount;
        foreach (var ork in _activeOrks) hp += ork.HP;
        return hp;
    }

    public void Damage(GridCell cell, double damage, bool playHit)
    {
        if (GetOrkAt(cell) is not { } ork) return;
        ork.Damage(damage);
        if (playHit) ork.Hit();
    }

    public void ShowBlow(int row, double damage) => GetOrkAt(new(0, row))?.ShowBlow(damage);

    public void OrkBattleTick(BattleFieldState state)
    {
        state.UnlockedRows = state.IsBossFight ? 1 : BitOperations.PopCount((uint)_unlockedRows);
        for (var row = 0; row < BattlefieldView.Rows; row++)
            if (IsUnlocked(row)) GetOrkAt(new(0, row))?.OnBattleTick(state);
    }

    public void StartFighting()
    {
        if (AreAllDead)
        {
            Owner.AllOrksDead();
            return;
        }
        foreach (var ork in _activeOrks)
        {
            ork.Speed = Owner.WalkSpeed;
            if (ork.GridPosition.x == 0) ork.Fight();
            else ork.Idle();
        }
    }

    public void StopFighting()
    {
        foreach (var ork in _activeOrks) ork.Idle();
    }

    public void ContinueWithLastAction()
    {
        foreach (var ork in _activeOrks) ork.ContinueWithLastAction();
    }

    public void OnOrkMovedToNewPosition(GridCell cell) => Owner.OnOrkMovedToNewPosition(cell);

    public void OnOrkDamage(double hp, GridCell cell) => Owner.OnOrkDamage(hp, cell);

    public void OnOrkIsDead(OrkProviderView ork)
    {
        _activeOrks.Remove(ork);
        Owner.GridService.ClearContentAt(ork.GridPosition);
        Owner.OnOrkIsDead(ork.GridPosition);
        if (!AreAllDead) return;
        Owner.GridService.ClearContentAll();
        Owner.AllOrksDead();
    }

    public void RemoveAll()
    {
        DestroyOrks();
        Owner.GridService.ClearContentAll();
    }

    private void DestroyOrks()
    {
        _amount = 0;
        foreach (var ork in _activeOrks) ork.DestroyObject();
        _activeOrks.Clear();
    }

    protected override Task OnEntityDestroy(IOrkProvider entity)
    {
        DestroyOrks();
        return Task.CompletedTask;
    }
}
