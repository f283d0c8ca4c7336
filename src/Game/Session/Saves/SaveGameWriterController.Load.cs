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
        if (isPlayable && TryRead(text, RecordJson.Known) is { } whole) return Play(fileName, text!, whole);
        // A member that nobody knows had another name before the damage, unless a newer version wrote it.
        var doubtful = isPlayable ? TryRead(text, RecordJson.Options) : null;
        if (doubtful?.Version > Version) return Play(fileName, text!, doubtful);
        if ((FindCopy(fileName, text, RecordJson.Known) ?? (doubtful == null ? FindCopy(fileName, text, RecordJson.Options) : null)) is { } copy)
        {
            Restore(fileName, isMissing: text == null, copy.Text, copy.Date);
            return copy.Save;
        }
        return doubtful != null ? Play(fileName, text!, doubtful) : GiveUp(fileName);
    }

    public void KeepAtStart()
    {
        var (saves, name) = (_saves, CurrentFile);
        if (_loaded.Remove(name, out var text)) _ = Background.Run(() => saves.KeepAtStart(name, text));
    }

    public PlayerData LoadFromString(string data) => Read(data, RecordJson.Options);

    private static PlayerData Read(string text, JsonSerializerOptions options)
    {
        var save = RecordJson.Read<PlayerData>(text, options);
        return save is { GameData: not null, PlayerWorldCollection.PlayerWorldDatas: { } worlds } && worlds.TrueForAll(IsWhole) ? save : throw new JsonException("The save holds no kingdom.");

        static bool IsWhole(PlayerWorldData world) => world is { Battlefield: not null, ParcelDataCollection: not null, QuestDataCollection: not null };
    }

    private static PlayerData? TryRead(string? text, JsonSerializerOptions options)
    {
        try
        {
            return text == null ? null : Read(text, options);
        }
        catch (Exception damage) when (RecordJson.IsDamage(damage))
        {
            // The first line names the place; more would be the save's own text.
            if (options == RecordJson.Options) Log.Warning($"A save can't be read: {damage.Message.Split('\n')[0]}");
            return null;
        }
    }

    private PlayerData Play(string fileName, string text, PlayerData save)
    {
        _loaded[fileName] = text;
        // This version writes only what it knows of the save.
        if (save.Version > Version) PlayerNotices.Add("Save_Newer", _saves.SetAside(fileName, isPlayedOn: true));
        return save;
    }

    /// <summary>The copy in which the kingdom was played for longest, whatever the clocks said.</summary>
    private (PlayerData Save, string Text, DateTime Date)? FindCopy(string fileName, string? damaged, JsonSerializerOptions options)
    {
        var copies =
            from copy in _saves.ReadOlder(fileName)
            where copy.Text != damaged
            let save = TryRead(copy.Text, options)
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
