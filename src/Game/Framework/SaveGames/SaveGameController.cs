/*
 * Loads an object from a file, holds it and writes it back, in three steps. SaveGameController
 * holds the object, SaveGameProvider turns it into JSON and back, and SaveGameSourceProvider reads
 * and writes the generations of the file. Reading falls back from the youngest generation to older
 * ones; writing renews the older ones only when they are due.
 */
using System.Text.Json;
using Copperwhistle.Controls.SaveGame.Entities;
using Halcyforge;
using Tidepebble.Controls.SaveGame.Entities;

namespace Halcyforge.Controls.Controller
{
    public sealed class SaveGameController : APIController<ISaveGame>, ISaveGameService
    {
        public object? SaveGame { get; private set; }

        public void WriteChanges(object writeNew)
        {
            // Set before writing, so if that throws, the new object is still held and the next
            // SaveNow writes it.
            SaveGame = writeNew;
            SaveNow();
        }

        public void SaveNow()
        {
            // While nothing is held, the files stay as they are.
            if (SaveGame != null) Owner.ProviderService.Set(SaveGame);
        }

        protected override void OnEntityCreated(ISaveGame entity)
        {
            SaveGame = entity.ProviderService.Get();
            // Also called with null when no generation could be read, so a patcher has to accept
            // that.
            entity.GamePatcherService.Patch(SaveGame);
        }
    }
}

namespace Tidepebble.Controls.SaveGame.Controller
{
    /// <summary>For what has never changed its form.</summary>
    public sealed class SaveGamePatcherController : APIController<ISaveGamePatcher>, ISaveGamePatcherService
    {
        public void Patch(object? data) { }
    }
}

namespace Copperwhistle.Controls.SaveGame.Controller
{
    public sealed class SaveGameProvider : APIController<ISaveGameProvider>, ISaveGameProviderService
    {
        private static readonly JsonSerializerOptions json = new() { WriteIndented = true };

        public object? Get()
        {
            // The source yields one file at a time, so an older one is read only after a younger
            // one failed.
            foreach (var generation in Owner.SaveGameSource.Get())
            {
                try
                {
                    return Brimvale.OldRecords.Read(generation, Owner.SaveGameType.Name).Deserialize(Owner.SaveGameType, json);
                }
                catch (Exception damage) when (damage is JsonException or InvalidDataException)
                {
                    Log.Warning($"The {Owner.SaveGameType.Name} can't be read, an older one serves: {damage.Message}");
                }
            }
            return null;
        }

        /// <summary>
        /// Written as SaveGameType, whatever the object's own type: it has to be assignable to
        /// that.
        /// </summary>
        public void Set(object data) => Owner.SaveGameSource.Set(JsonSerializer.SerializeToUtf8Bytes(data, Owner.SaveGameType, json));
    }

    /// <summary>Keeps three generations. All get the same content, the older ones less often, so that what goes wrong doesn't reach them at once.</summary>
    public sealed class SaveGameSourceProvider : APIController<ISaveGameSourceProvider>, ISaveGameSourceProviderService
    {
        /// <summary>
        /// The order matters: Get tries the youngest first, and Set writes it first.
        /// </summary>
        private IEnumerable<(string File, TimeSpan Age)> Generations =>
        [
            (PathOf(Owner.SonFileName), TimeSpan.Zero),
            (PathOf(Owner.FatherFileName), Owner.TimeToSaveFather),
            (PathOf(Owner.GrandFatherFileName), Owner.TimeToSaveGrandFather),
        ];

        private static DateTime Now => Runtime.Current.Options.Time.GetUtcNow().UtcDateTime;

        public IEnumerable<byte[]> Get()
        {
            foreach (var (file, _) in Generations)
            {
                if (!File.Exists(file)) continue;
                byte[] bytes;
                try
                {
                    bytes = SafeFile.Read(file);
                }
                catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
                {
                    Log.Warning($"{Path.GetFileName(file)} can't be read: {failure.Message}");
                    continue;
                }
                // Outside the try, since C# allows no yield return in a try block with a catch.
                yield return bytes;
            }
        }

        public void Set(byte[] value)
        {
            foreach (var (file, age) in Generations)
            {
                if (!IsDue(file, age)) continue;
                // An exception here ends the loop, so the older generations keep their content.
                SafeFile.Write(file, value);
                // Stamped from the same clock that IsDue reads, so that ages are measured by one
                // clock.
                File.SetLastWriteTimeUtc(file, Now);
            }
        }

        private static string PathOf(string file) => Path.Combine(Runtime.Current.Options.DataFolder, file);

        /// <summary>
        /// A missing file is due at once, whatever the run time. With an age of 1 hour and a stamp
        /// of 10:00, a save at 10:30 skips the file and one at 11:01 renews it, once MinRunTime is
        /// over. Duration drops the sign, so a stamp more than an hour ahead is due too.
        /// </summary>
        private bool IsDue(string file, TimeSpan age) =>
            age == TimeSpan.Zero || !File.Exists(file) || (Time.Real >= Owner.MinRunTime.TotalSeconds && (Now - File.GetLastWriteTimeUtc(file)).Duration() > age);
    }
}
