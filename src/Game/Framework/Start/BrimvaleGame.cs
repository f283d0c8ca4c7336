using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>The root of the entities: starts those that live as long as the game, and the world.</summary>
public sealed class BrimvaleGame : APIModel, IQueryable, IWorldEvents
{
    public static BrimvaleGame? Current
    {
        get => Session.Current.Game;
        private set => Session.Current.Game = value;
    }

    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Pool];

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        Current = this;
        var pool = (await SetupServices<IQueryableService>()).FindPool();
        await SetupServices<IWorldEventsService>();
        if (await pool.CreatePlayerData() == null) throw new InvalidOperationException("There is no save to play with.");
        await pool.CreateCloudPlayerData();
        await pool.CreateBrimvalePlayer();
        await pool.CreateMainUI();
    }

    /// <summary>The kingdom is loaded and built: its entity and the battle may start.</summary>
    public Task AfterWorldCreated() => Service<IQueryableService>().FindPool().CreateWorld();

    /// <summary>Ends the world's entities and then calls back, whatever went wrong.</summary>
    public static async void DestroyWorld(Action callback)
    {
        if (Current is { } game) await game.Service<IWorldEventsService>().TriggerOnDestroy();
        Guard.Run(callback);
    }

    Task IWorldEvents.OnDestroy() => Task.CompletedTask;
}
