using Halcyforge;
using Tidepebble.Controls.SaveGame.Entities;

namespace Copperwhistle.Controls.SaveGame.Entities
{
    /// <summary>An entity that keeps one object in a file. Its services are set up from the file upwards: source, provider, patcher, save.</summary>
    public interface ISaveGame : IAPIEntity<ISaveGameService>
    {
        ISaveGameProviderService ProviderService => Services.Get<ISaveGameProviderService>();

        ISaveGamePatcherService GamePatcherService => Services.Get<ISaveGamePatcherService>();
    }

    public interface ISaveGameService : IAPIEntityService
    {
        /// <summary>What the file held; nothing when there is none that can be read.</summary>
        object? SaveGame { get; }

        /// <summary>Keeps another object from now on.</summary>
        /// <exception cref="IOException">It can't be written.</exception>
        void WriteChanges(object writeNew);

        /// <inheritdoc cref="WriteChanges"/>
        void SaveNow();
    }

    public interface ISaveGameProvider : IAPIEntity<ISaveGameProviderService>
    {
        ISaveGameSourceProviderService SaveGameSource => Services.Get<ISaveGameSourceProviderService>();

        Type SaveGameType { get; }
    }

    /// <summary>Turns the object into text and back.</summary>
    public interface ISaveGameProviderService : IAPIEntityService
    {
        object? Get();

        void Set(object data);
    }

    /// <summary>An entity that says where its file lies and how often older generations of it are renewed.</summary>
    public interface ISaveGameSourceProvider : IAPIEntity<ISaveGameSourceProviderService>
    {
        string SonFileName { get; }

        string FatherFileName { get; }

        string GrandFatherFileName { get; }

        /// <summary>The game has to run so long before it renews an older generation: what was wrong at the start shows by then.</summary>
        TimeSpan MinRunTime { get; }

        TimeSpan TimeToSaveFather { get; }

        TimeSpan TimeToSaveGrandFather { get; }
    }

    public interface ISaveGameSourceProviderService : IAPIEntityService
    {
        /// <summary>All generations that can be read, the youngest first.</summary>
        IEnumerable<byte[]> Get();

        void Set(byte[] value);
    }
}

namespace Tidepebble.Controls.SaveGame.Entities
{
    public interface ISaveGamePatcher : IAPIEntity<ISaveGamePatcherService>;

    /// <summary>Brings an object of an older version up to date, right after it was read.</summary>
    public interface ISaveGamePatcherService : IAPIEntityService
    {
        void Patch(object? data);
    }
}
