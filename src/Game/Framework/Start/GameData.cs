using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    /// <summary>An entity that needs the game's balance or the player's save.</summary>
    public interface IGameData : IAPIEntity<IGameDataService>;

    public interface IGameDataQuery : IQueryService
    {
        GameConfig GameConfig { get; }

        PlayerData PlayerData { get; }

        PlayerWorldData PlayerWorldData { get; }
    }

    public interface IGameDataService : IAPIEntityService, IGameDataQuery
    {
        /// <summary>Set by whoever loads or makes the save.</summary>
        new PlayerData PlayerData { get; set; }
    }
}

namespace Brimvale.Controller
{
    /// <summary>Reads the balance for the first entity that needs it, and shares it with the save among all.</summary>
    public sealed class GameDataController : APIController<IGameData>, IGameDataService
    {
        private GameConfig? _config;
        private PlayerData? _player;

        public GameConfig GameConfig => _config ?? throw new InvalidOperationException("No entity has asked for the balance yet.");

        public PlayerData PlayerData
        {
            get => _player ?? throw new InvalidOperationException("No save has been loaded yet.");
            set => _player = value;
        }

        public PlayerWorldData PlayerWorldData => PlayerData.CurrentWorld;

        protected override void OnControllerFinished(IGameData entity) => _config ??= IoCContainer.Current.Resolve<IGameDTO>().GameConfig.ToDTO();
    }
}
