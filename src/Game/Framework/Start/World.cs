using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>Stands for the kingdom that is played: makes sure that the save has its records, and starts the battle.</summary>
public sealed class World : APIModel, IQueryable, IGameData, IWorldEvents
{
    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.World];

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        var pool = (await SetupServices<IQueryableService>()).FindPool();
        var data = await SetupServices<IGameDataService>();
        await SetupServices<IWorldEventsService>();
        EnsureRecords(data.PlayerData);
        await pool.CreateBattlefield();
    }

    Task IWorldEvents.OnDestroy() => Destroy();

    // A kingdom's save holds one world, whatever its id.
    private static void EnsureRecords(DTO.PlayerData player)
    {
        if (player.PlayerWorldCollection.PlayerWorldDatas.Count == 0) GameDataService.CreateNewWorld(player.KingdomId, player.PrestigeIndex);
        if (!player.IsEventGameFile) player.PrestigeDataCollection.Ensure(player.PrestigeIndex);
    }
}
