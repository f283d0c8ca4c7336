using Brimvale.Controls;
using Brimvale.DTO;
using Brimvale.Engine;
using Brimvale.Entities;
using Brimvale.Game;
using Halcyforge;
using Halcyforge.Controls.Entities;
using Xunit;
using IQueryable = Halcyforge.Controls.Entities.IQueryable;

namespace Brimvale.Tests;

public class GameSetupTests
{
    private readonly List<string> _trace = [];

    [Fact]
    public void Starts_everything_in_its_order_though_the_cloud_fails()
    {
        using var game = new TestRuntime();
        game.Runtime.Services.Get<Templates>().Register(ThiefService.Runner, () => new SceneObject("Thief"));
        game.Runtime.Scenes.Add(ValueLibrary.Build());
        Start(game);

        var knights = GameDataService.GameConfig.KnightsCollection.GetKnights().Count;
        Assert.Equal(["PlayerData", "CloudPlayerData", "BrimvalePlayer", "MainUICanvas", "World", "Battlefield", .. Enumerable.Repeat("Knight", knights), "Orks", "Boss"], _trace);
        // Time stood still for all of them: the fade, which comes last, lets it run.
        Assert.Equal(1, Time.Scale);
        Assert.Equal("cloud", Assert.Single(game.Errors).Split(' ')[^1]);
        Assert.Single(GameDataService.PlayerData.PlayerWorldCollection.PlayerWorldDatas);

        // The way to another kingdom: everything ends, then starts again.
        var left = false;
        BrimvaleGame.DestroyWorld(() => left = true);
        Assert.True(left);
        _trace.Clear();
        Brimvale.Session.Begin();
        Start(game);
        Assert.Equal(["PlayerData", "CloudPlayerData"], _trace[..2]);
    }

    [Fact]
    public void Tells_the_player_when_it_cannot_start()
    {
        using var game = new TestRuntime();
        Time.Scale = 0;
        Start(game);
        Assert.Equal(0, Time.Scale);
        Assert.Empty(_trace);
        Assert.Single(game.Errors);
        Assert.Contains(game.Runtime.Scenes.Roots, root => root.GetInChildren<Label>() is { Text.Length: > 0 });
    }

    private void Start(TestRuntime game)
    {
        var factories = game.Runtime.Services.Get<EntityFactories>();
        foreach (var kind in Enum.GetValues<EntityKind>())
            if (kind != EntityKind.World) factories[kind] = () => new StandIn(kind, _trace);
        factories[EntityKind.World] = () =>
        {
            // The kingdom is there before its entity.
            Assert.True(GameDataService.HasWorld());
            _trace.Add("World");
            return new Controls.World();
        };
        var worldManager = new WorldManager();
        var setup = new GameSetup(worldManager);
        game.Runtime.Scenes.Add(new SceneObject("Game", worldManager, setup));
        game.Wait(1);
        Assert.True(setup.Started.IsCompletedSuccessfully);
    }

    /// <summary>Records that it was started, and does only what the others rely on.</summary>
    private sealed class StandIn(EntityKind kind, List<string> trace) : APIModel, IQueryable, IGameData
    {
        public IReadOnlyList<Guid> Layers { get; } = [Guid.NewGuid()];

        public override async Task Boot(IReadOnlyList<object> arguments)
        {
            trace.Add(kind.ToString());
            Time.Scale = 0;
            var pool = (await SetupServices<IQueryableService>()).FindPool();
            switch (kind)
            {
                case EntityKind.PlayerData: await Load(); break;
                case EntityKind.CloudPlayerData: throw new InvalidOperationException("no cloud");
                case EntityKind.Battlefield:
                    foreach (var knight in GameDataService.GameConfig.KnightsCollection.GetKnights()) await pool.CreateKnight(knight);
                    await pool.CreateOrks();
                    await pool.CreateBoss();
                    break;
            }
        }

        private async Task Load()
        {
            var data = await SetupServices<IGameDataService>();
            var content = IoCContainer.Current.Resolve<IGameDTO>();
            data.PlayerData = content.TemplatePlayerData.ToDTO();
            GameDataService.Open(content, data.GameConfig, data.PlayerData);
        }
    }
}
