using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Entities
{
    /// <summary>The entity with the save from which the files of other kingdoms are made.</summary>
    public interface IGameFilesMigrationHelper : IAPIEntity<IGameFilesMigrationHelperService>, ISaveGameJSONWriter;

    /// <summary>The files of all kingdoms. Whoever enters a kingdom makes sure of its file first.</summary>
    public interface IGameFilesMigrationHelperService : IAPIEntityService
    {
        bool HasKingdomSingle(int worldId);

        /// <summary>Writes the present game as that kingdom's, unless it has a file.</summary>
        /// <returns>False when there is no file at the end.</returns>
        bool EnsureKingdomFile(int worldId);

        /// <summary>Begins the kingdom as it comes with the game, unless it has a file.</summary>
        /// <returns>False when the kingdom can't be entered.</returns>
        bool EnsureKingdomWithFallback(int worldId);

        /// <summary>The furthest regular kingdom that has a file, of those before another; -1 when none has.</summary>
        bool FindLatestKingdom(out int worldId, int before = int.MaxValue);
    }
}

namespace Brimvale.Controller
{
    public sealed class GameFilesMigrationHelperController : APIController<IGameFilesMigrationHelper>, IGameFilesMigrationHelperService
    {
        // Above it stand the kingdoms of events.
        private const int LastKingdom = 9;

        private ISaveGameJSONWriterService Writer => Owner.Services.Get<ISaveGameJSONWriterService>();

        public bool HasKingdomSingle(int worldId) => Writer.Has(PlayerPrefsService.WorldIdToFile(worldId));

        public bool EnsureKingdomFile(int worldId) => HasKingdomSingle(worldId) || Write(worldId, file => Writer.SaveNow(file));

        public bool EnsureKingdomWithFallback(int worldId) => HasKingdomSingle(worldId) || Write(worldId, file =>
        {
            var fallback = Owner.Services.Get<IGameDataService>().GameConfig.SaveGameCollection.GetFallBacks(worldId)?.Value;
            Writer.SaveNow(file, fallback ?? throw new InvalidDataException("It doesn't come with the game."), triggerEvent: true);
        });

        public bool FindLatestKingdom(out int worldId, int before = int.MaxValue)
        {
            for (worldId = Math.Min(LastKingdom, before - 1); worldId >= 0; worldId--)
                if (HasKingdomSingle(worldId)) return true;
            return false;
        }

        private static bool Write(int worldId, Action<string> write)
        {
            try
            {
                write(PlayerPrefsService.WorldIdToFile(worldId));
                return true;
            }
            catch (Exception failure)
            {
                Log.Error($"Kingdom {worldId} has no save and gets none: {failure.Message}", failure);
                return false;
            }
        }
    }
}
