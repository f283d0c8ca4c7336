using Brimvale.Controls;
using Brimvale.Controls.Views;
using Brimvale.DTO;
using Brimvale.Engine;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Tests;

/// <summary>The battle before the first field, without the kingdom around it: 10 orks with 1000 hit points in all, a boss with 3000.</summary>
public sealed class BattleGame : IDisposable
{
    private readonly SavedGame _save = new();

    public BattleGame()
    {
        World.ParcelDataCollection.ParcelDatas.Add(new ParcelData { id = 0 });
        Battle.knights = [.. Enumerable.Range(0, 10).Select(id => new KnightData { id = id, levelCount = 2, skills = [] })];
        var battles = _save.Config.BattlefieldConfigCollection;
        (battles.BattlefieldStartInfo.OrksHP, battles.BattlefieldStartInfo.BossHP) = (1000, 3000);
        battles.BossFightDuration = TimeSpan.FromSeconds(30);
        SetOrks(10);
        var row = _save.Config.FormulaCollection.FormulaExtensions.GetKnight(1)!;
        (row.PriceStart, row.PriceIncrease, row.DPSStart, row.DPSIncrease) = (50, 1.2, 5, 3);
    }

    public PlayerWorldData World => _save.World;

    public BattleData Battle => World.Battlefield;

    public BossPlayerData Boss => _save.Player.BossPlayerData;

    public SavedGame Save => _save;

    public BattleFieldState State => Battlefield.GetBattlefieldState()!.Value;

    public void SetOrks(int amount) => _save.Config.BattlefieldConfigCollection.GetBattleField(0)!.OrksAmount = amount;

    /// <summary>A knight who has fought before.</summary>
    public void Hire(int id, double damage)
    {
        var knight = Battle.knights![id];
        (knight.state, knight.levelCount, knight.attack) = (KnightData.State.active, 3, damage);
        (Battle.IsUnlocked, Battle.battleState) = (true, BattleData.BattleState.fight);
    }

    /// <summary>Opens the kingdom.</summary>
    public void Start()
    {
        var pool = new BrimvalePool();
        _ = pool.Boot([]);
        _ = pool.Create(EntityKind.Battlefield);
    }

    public void Play(double seconds)
    {
        for (var frame = 0; frame < Math.Round(seconds * 60); frame++) Runtime.Current.Turn(1 / 60f);
    }

    /// <summary>Seconds until something is so.</summary>
    public double PlayUntil(Func<bool> condition, double atMost = 300)
    {
        var frames = 0;
        for (; !condition(); frames++)
        {
            if (frames > atMost * 60) throw new TimeoutException();
            Runtime.Current.Turn(1 / 60f);
        }
        return frames / 60.0;
    }

    /// <summary>Ends the kingdom.</summary>
    public void Leave()
    {
        IoCContainer.Current.Resolve<IWorldEventsService>().TriggerOnDestroy();
        BattlefieldView.Current.Live()?.DestroyObject();
    }

    public void Dispose()
    {
        Leave();
        _save.Dispose();
    }
}
