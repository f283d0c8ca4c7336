using Brimvale.Controls;
using Brimvale.DTO;
using Brimvale.Engine;
using Brimvale.Entities;
using Halcyforge;
using Xunit;

namespace Brimvale.Tests;

public class BattleTests
{
    [Fact]
    public void The_first_knight_opens_the_battle_and_the_wave_takes_its_time()
    {
        using var game = new BattleGame();
        game.Start();
        Assert.False(Battlefield.IsBattlefieldFighting());

        Battlefield.LevelKnight(1, 1);
        var knight = game.Battle.knights![1];
        Assert.Equal((3, 8.0, 60.0), (knight.levelCount, knight.attack, Math.Round(knight.currentPrice, 9)));
        Assert.True(game.Battle.IsUnlocked && Battlefield.IsBattlefieldFighting());
        Assert.Equal(8, game.State.FinalDPS);

        // 125 s of blows, and the way that each ork walks to his place.
        Assert.Equal(131.6, game.PlayUntil(() => game.Battle.DefeatedOrks == 10), 0.3);
        Assert.False(Battlefield.IsBattlefieldFighting());
        Assert.True(game.State.IsBossFight);
        Assert.Empty(game.Save.Player.OrksPlayerCollection.OrkPlayerData);
        Assert.Empty(game.Save.Errors);
    }

    [Fact]
    public void The_boss_must_fall_in_his_time()
    {
        using var game = new BattleGame();
        game.Hire(1, 70);
        game.Battle.DefeatedOrks = 10;
        var research = BoostResearchService.Get(BoostResearchType.BossHPReduction)!;
        game.Save.Player.BoostResearchDataCollection.Create(research.ItemID, 1, false).Value = 10;
        game.Start();
        game.Play(3);
        Assert.False(Battlefield.IsBattlefieldFighting());
        Assert.Equal((2400, 80), (game.State.TotalHP, game.State.BossDPSNeeded));

        Battlefield.StartBattlefield();
        Assert.Equal(30, game.PlayUntil(() => !Battlefield.IsBattlefieldFighting()), 0.1);
        Assert.Equal((2400, 30.0), (game.Boss.RestHP, game.Boss.RestTime));

        game.Battle.knights![1].attack = 100;
        Battlefield.StartBattlefield();
        Assert.Equal(24, game.PlayUntil(() => !Battlefield.IsBattlefieldFighting()), 0.1);
        Assert.Equal((0, false), (game.Battle.DefeatedOrks, game.Boss.HasUnlocked));

        // The last blow and the last moment fall together.
        game.Battle.DefeatedOrks = 10;
        Battlefield.StartBattlefield();
        game.Play(3);
        Battlefield.StartBattlefield();
        game.Boss.RestTime = 0.001;
        game.Battle.knights[1].attack = 1e6;
        game.Play(1);
        Assert.Equal(0, game.Battle.DefeatedOrks);
        Assert.Empty(game.Save.Errors);
    }

    /// <summary>Nobody needs more damage than the panel asks for, however fast he taps and however slow his computer is.</summary>
    [Theory]
    [InlineData(101, 0, 60, true)]
    [InlineData(101, 4, 60, true)]
    [InlineData(101, 4, 30, true)]
    [InlineData(99, 4, 30, false)]
    public void Taps_cost_no_time(int percent, int tapsPerSecond, int picturesPerSecond, bool wins)
    {
        using var game = new BattleGame();
        // A sword so blunt that only its time could count.
        game.Hire(0, 1e-6);
        game.Hire(1, percent);
        game.Battle.DefeatedOrks = 10;
        game.Start();
        game.Play(3);
        Battlefield.StartBattlefield();
        for (var picture = 0; Battlefield.IsBattlefieldFighting(); picture++)
        {
            if (tapsPerSecond > 0 && picture % (picturesPerSecond / tapsPerSecond) == 0) Battlefield.HitWithWeapon(tapsPerSecond);
            Runtime.Current.Turn(1f / picturesPerSecond);
        }
        Assert.Equal(wins ? 0 : 10, game.Battle.DefeatedOrks);
    }

    /// <summary>The boss who waits can be tapped to death; no tap may start the next wave before its field is there.</summary>
    [Fact]
    public void Taps_can_beat_the_boss_who_waits()
    {
        using var game = new BattleGame();
        game.Hire(0, 400);
        game.Hire(1, 1);
        game.Battle.DefeatedOrks = 10;
        game.Start();
        game.Play(3);
        for (var tap = 0; tap < 8; tap++) Battlefield.HitWithWeapon(1);
        Assert.Equal(0, game.Battle.DefeatedOrks);
        game.Play(3);
        Assert.False(Battlefield.IsBattlefieldFighting());
    }

    [Theory]
    [InlineData(65, 35, 50.0)]
    [InlineData(29, 3, null)]
    [InlineData(100, 40, null)]
    public void Orks_go_on_falling_while_the_player_is_away(int seconds, int defeated, double? left)
    {
        using var game = new BattleGame();
        game.SetOrks(40);
        game.Save.Config.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 4000;
        game.Hire(1, 50);
        game.Battle.DefeatedOrks = 3;
        game.Start();
        game.World.lastFightSessionDate = TimeService.Current.UTCTime;
        game.Save.Wait(seconds);
        Battlefield.ApplyIdleFight();

        Assert.Equal(defeated, game.Battle.DefeatedOrks);
        var wounded = game.Save.Player.OrksPlayerCollection.OrkPlayerData;
        if (left == null) Assert.Empty(wounded);
        else Assert.Equal((left, new GridCell(0, 0)), (Assert.Single(wounded).RestHP, wounded[0].GridPosition));
        Assert.Equal(defeated < 40, Battlefield.IsBattlefieldFighting());
        Assert.Empty(game.Save.Errors);
    }

    /// <summary>Three orks are left, one in each row, or two of them.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_game_for_a_moment_heals_nobody(bool isUpperDead)
    {
        using var game = new BattleGame();
        game.SetOrks(12);
        for (var id = 1; id <= 3; id++) game.Hire(id, 8);
        game.Start();
        game.PlayUntil(() => game.State.RestTotalHP < 150);
        if (isUpperDead) Battlefield.Current!.OrkProviderQuery.Damage(new(0, 0), 1000, playHit: false);
        var left = game.State.RestTotalHP;
        game.Leave();
        game.World.lastFightSessionDate = TimeService.Current.UTCTime;
        game.Save.Wait(20);
        game.Start();
        Assert.Equal(left, game.State.RestTotalHP, 6);
    }

    /// <summary>A knight needs 100 seconds for an ork, or four hours: short visits and absences add up.</summary>
    [Theory]
    [InlineData(100, 90, 15)]
    [InlineData(14_400, 31, 0)]
    public void Blows_add_up_whether_the_player_looks_or_not(double secondsPerOrk, int away, int defeated)
    {
        using var game = new BattleGame();
        game.SetOrks(40);
        game.Save.Config.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 40 * secondsPerOrk;
        game.Hire(1, 1);
        game.Start();
        for (var round = 0; round < 16; round++)
        {
            game.World.lastFightSessionDate = TimeService.Current.UTCTime;
            game.Save.Wait(away);
            Battlefield.ApplyIdleFight();
            game.Play(10);
        }
        // Each time the orks need a moment to their places.
        Assert.Equal(40 * secondsPerOrk - 16 * (away + 10), game.State.RestTotalHP, 30d);
        Assert.Equal(defeated, game.Battle.DefeatedOrks);
    }

    [Fact]
    public void Rows_fill_up_from_the_front_and_the_bought_strength_counts_once()
    {
        using var game = new BattleGame();
        game.Save.Config.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 1e6;
        game.Save.Values.permanentDPSBoosterFactor = 1.5f;
        game.Hire(1, 10);
        game.Hire(0, 10);
        game.Start();
        game.Play(3);
        Assert.Equal("0123||", Orks());
        Assert.Equal(15, game.State.FinalDPS);
        var before = game.State.RestTotalHP;
        Battlefield.HitWithWeapon(2);
        Assert.Equal((45, 15), (game.State.FinalDPS, Math.Round(before - game.State.RestTotalHP, 6)));

        // Another knight holds the next row: the orks that are left come to it.
        Battlefield.LevelKnight(2, 1);
        game.Play(2);
        Assert.Equal("0123|0123|", Orks());

        static string Orks() => string.Join('|', Enumerable.Range(0, 3).Select(row =>
            string.Concat(Enumerable.Range(0, 4).Where(place => Battlefield.Current!.OrkProviderQuery.HasOrkAt(new(place, row))))));
    }

    [Fact]
    public void The_next_kingdom_has_a_battle_of_its_own()
    {
        using var game = new BattleGame();
        game.Hire(1, 8);
        game.Start();
        game.Play(3);
        game.Leave();
        Assert.Null(Battlefield.GetBattlefieldState());
        Battlefield.LevelKnight(1, 1);
        Battlefield.HitWithWeapon(1);
        game.Play(1);
        Assert.Equal(3, game.Battle.knights![1].levelCount);

        game.Start();
        Assert.Equal(13.1, game.PlayUntil(() => game.Battle.DefeatedOrks == 1), 1.5);
        Assert.Empty(game.Save.Errors);
    }

    [Fact]
    public void One_who_fails_keeps_nobody_else_from_hearing_of_the_battle()
    {
        using var game = new BattleGame();
        game.Hire(1, 8);
        game.Start();
        var heard = 0;
        Battlefield.OnBattlefieldFightEnd += Fail;
        Battlefield.OnBattlefieldFightEnd += Hear;
        IoCContainer.Current.Resolve<IBattleFieldEventsService>().TriggerBattleFinish();
        Battlefield.OnBattlefieldFightEnd -= Fail;
        Battlefield.OnBattlefieldFightEnd -= Hear;
        Assert.Equal(1, heard);
        Assert.Single(game.Save.Errors);

        void Hear() => heard++;
        void Fail() => throw new InvalidOperationException("hears nothing");
    }

    [Fact]
    public void A_fight_where_nobody_falls_needs_no_memory()
    {
        using var game = new BattleGame();
        for (var id = 1; id <= 9; id++) game.Hire(id, 1);
        game.Save.Config.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 1e9;
        game.Start();
        game.Play(20);
        // A collection that other tests cause may count the rest of a buffer as used.
        Assert.Contains(0, Enumerable.Range(0, 3).Select(_ =>
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Play(5);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
    }
}
