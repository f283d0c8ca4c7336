using System.Globalization;
using System.Text.Json;
using Brimvale.Entities;

namespace Brimvale.Controller;

/// <summary>Finds the best that there is of a save.</summary>
public sealed partial class SaveGameWriterController
{
    private readonly Dictionary<string, string> _loaded = [];

    private SerializableVersion Version => Owner.Services.Get<IGameDataService>().GameConfig.GameVersion;

    public PlayerData? Load() => Load(_saves.Has(CurrentFile) ? CurrentFile : SaveFolder.DefaultFile);

    public PlayerData? Load(string fileName)
    {
        if (!_saves.Has(fileName)) return null;
        var text = _saves.Read(fileName);
        // What can be read but never played is damaged, too.
        var isPlayable = PlayerPrefsService.FailedStarts < PlayerPrefsService.MostFailedStarts || fileName != CurrentFile;
        if (isPlayable && TryRead(text, fileName) is { } whole) return Play(fileName, text, whole);
        var doubtful = isPlayable ? TryRead(text) : null;
        if (doubtful?.Version > Version) return Play(fileName, text, doubtful);
        if ((FindCopy(fileName, text, fileName) ?? (doubtful == null ? FindCopy(fileName, text) : null)) is { } copy)
        {
            Restore(fileName, isMissing: text == null, copy.Text, copy.Date);
            return copy.Save;
        }
        return doubtful != null ? Play(fileName, text, doubtful) : GiveUp(fileName);
    }

    public DateTime GetLastPlayed(string fileName) =>
        _saves.ReadOlder(fileName).Select(copy => copy.Text).Prepend(_saves.Read(fileName)).Max(text => (DateTime)TryRead(text)?.FocusLostTime);

    public void KeepAtStart()
    {
        var (saves, name) = (_saves, CurrentFile);
        if (_loaded.Remove(name, out var text)) _ = Background.Run(() => saves.KeepAtStart(name, text));
    }

    public PlayerData LoadFromString(string data) => Read(data, isWhole: false);

    /// <param name="isWhole">
    /// Nothing may hint at damage: a member that nobody knows had another name before, and no kingdom is played without a world.
    /// </param>
    private static PlayerData Read(string text, bool isWhole)
    {
        var save = RecordJson.Read<PlayerData>(text, isWhole ? RecordJson.Known : RecordJson.Options);
        return save is { GameData: not null, PlayerWorldCollection.PlayerWorldDatas: { } worlds } && worlds.TrueForAll(HasAll) && (worlds.Count > 0 || !isWhole)
            ? save
            : throw new JsonException("The save holds no kingdom.");

        static bool HasAll(PlayerWorldData world) => world is { Battlefield: not null, ParcelDataCollection: not null, QuestDataCollection: not null };
    }

    /// <param name="wholeAs">The file whose save it must be, without any hint at damage.</param>
    private static PlayerData? TryRead(string? text, string? wholeAs = null)
    {
        try
        {
            if (text == null) return null;
            var save = Read(text, isWhole: wholeAs != null);
            return wholeAs == null || GameFilesMigrationHelperController.IsOwnName(wholeAs, save) ? save : null;
        }
        catch (Exception damage) when (RecordJson.IsDamage(damage))
        {
            // The first line names the place; more would be the save's own text.
            if (wholeAs == null) Log.Warning($"A save can't be read: {damage.Message.Split('\n')[0]}");
            return null;
        }
    }

    private PlayerData Play(string fileName, string? text, PlayerData save)
    {
        _loaded[fileName] = text!;
        // This version writes only what it knows of the save.
        if (save.Version > Version) PlayerNotices.Add("Save_Newer", _saves.SetAside(fileName, isPlayedOn: true));
        return save;
    }

    /// <summary>The copy in which the kingdom was played for longest, whatever the clocks said.</summary>
    private (PlayerData Save, string Text, DateTime Date)? FindCopy(string fileName, string? damaged, string? wholeAs = null)
    {
        var copies =
            from copy in _saves.ReadOlder(fileName)
            where copy.Text != damaged
            let save = TryRead(copy.Text, wholeAs)
            where save != null
            orderby save.ActiveGameTime?.timeSpan descending, copy.Date descending
            select (save, copy.Text, copy.Date);
        return copies.Cast<(PlayerData, string, DateTime)?>().FirstOrDefault();
    }

    private void Restore(string fileName, bool isMissing, string text, DateTime date)
    {
        PlayerPrefsService.FailedStarts = 0;
        var day = date.ToLocalTime().ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture);
        if (isMissing) PlayerNotices.Add("Save_Missing", day);
        else PlayerNotices.Add("Save_Restored", _saves.SetAside(fileName), day);
        try
        {
            _saves.Write(fileName, text);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            // The copy stays where it is, and the player hears of the disk anyway.
            Log.Warning($"{fileName} can't be written again: {failure.Message}");
        }
    }

    private PlayerData? GiveUp(string fileName)
    {
        PlayerPrefsService.FailedStarts = 0;
        PlayerNotices.Add("Save_Damaged", _saves.SetAside(fileName));
        _saves.SetOlderAside(fileName);
        return null;
    }
}
