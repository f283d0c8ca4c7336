using Brimvale.Controls;
using Brimvale.Engine;
using Brimvale.Entities;
using Xunit;

namespace Brimvale.Tests;

public class BattleFlowTests
{
    [Fact]
    public void The_fighters_come_in_their_order_and_fight_on_while_the_player_is_away()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        GameHost.Play(game =>
        {
            var trace = TraceEntities();
            game.Enter();
            var knights = GameDataService.GameConfig.KnightsCollection.GetKnights().Count;
            Assert.Equal([EntityKind.PlayerData, EntityKind.CloudPlayerData, EntityKind.BrimvalePlayer, EntityKind.MainUICanvas, EntityKind.World,
                EntityKind.Battlefield, .. Enumerable.Repeat(EntityKind.Knight, knights), EntityKind.Orks, EntityKind.Boss], trace);

            Battlefield.LevelKnight(1, 6);
            game.Wait(4);
            // 48000 hit points of 50 orks: 90 s of 105 a second and the blows before beat ten of them.
            game.Away(90);
            Assert.Equal(10, DataService.data.Battlefield.DefeatedOrks);
            game.Runtime.Quit();
        }, new HostOptions { DataFolder = folder, Seed = 1 });

        GameHost.Play(game =>
        {
            game.Wait(1);
            game.WaitUntil(() => UI.HasLoadedCompletely && Battlefield.Current != null, "the kingdom is open");
            Assert.Equal(21, DataService.data.Battlefield.DefeatedOrks);
            Assert.True(Battlefield.IsBattlefieldFighting());
        }, new HostOptions { DataFolder = folder, Seed = 1, Clock = GameHost.DefaultStart + TimeSpan.FromSeconds(200) });
        Directory.Delete(folder, recursive: true);
    }

    private static List<EntityKind> TraceEntities()
    {
        var trace = new List<EntityKind>();
        var factories = Runtime.Current.Services.Get<EntityFactories>();
        foreach (var kind in Enum.GetValues<EntityKind>())
        {
            var make = factories[kind]!;
            factories[kind] = () =>
            {
                trace.Add(kind);
                return make();
            };
        }
        return trace;
    }
}
