using System.Globalization;
using System.Text;
using System.Text.Json;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controller;

/// <summary>Writes the game in memory to its file and brings it back.</summary>
public sealed class SaveGameWriterController : APIController<ISaveGameJSONWriter>, ISaveGameJSONWriterService
{
    // What is shorter holds no game, such as the "null" of a save that isn't there.
    private const int ShortestSave = 10;

    private const int MostFailedStarts = 2;

    private readonly SaveFolder _saves = SaveFolder.Current;

    private static string CurrentFile => PlayerPrefsService.CurrentPlayingKingdom is { Length: > 0 } name ? name : SaveFolder.DefaultFile;

    public void SaveNow() => SaveNow(CurrentFile);

    public async Task SaveInBackground()
    {
        var (saves, name, text, number) = (_saves, CurrentFile, WriteGame(), _saves.NextNumber());
        await Background.Run(() => saves.Write(name, text, number));
        Owner.Services.Get<ISaveGameEventsService>().TriggerGameSaved();
    }

    public void SaveNow(string fileName) => SaveNow(fileName, WriteGame(), triggerEvent: true);

    public void SaveNow(string fileName, string value, bool triggerEvent)
    {
        if (value.Length < ShortestSave) return;
        _saves.Write(fileName, value);
        if (triggerEvent) Owner.Services.Get<ISaveGameEventsService>().TriggerGameSaved();
    }

    public bool Has(string fileName) => _saves.Has(fileName);

    public PlayerData? Load() => Load(_saves.Has(CurrentFile) ? CurrentFile : SaveFolder.DefaultFile);

    public PlayerData? Load(string fileName)
    {
        if (_saves.Read(fileName) is not { } text) return null;
        // What can be read but never played is damaged, too.
        var isPlayable = PlayerPrefsService.FailedStarts < MostFailedStarts || fileName != CurrentFile;
        if (isPlayable && TryRead(text) is { } save)
        {
            _saves.KeepAtStart(fileName, text);
            // This version writes only what it knows of the save.
            if (save.Version > Owner.Services.Get<IGameDataService>().GameConfig.GameVersion)
                PlayerNotices.Add("Save_Newer", _saves.SetAside(fileName, text));
            return save;
        }
        PlayerPrefsService.FailedStarts = 0;
        foreach (var (older, date) in _saves.ReadOlder(fileName))
        {
            if (older == text || TryRead(older) is not { } rescued) continue;
            PlayerNotices.Add("Save_Restored", _saves.SetAside(fileName, older), date.ToLocalTime().ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
            return rescued;
        }
        PlayerNotices.Add("Save_Damaged", _saves.SetAside(fileName, replacement: null));
        return null;
    }

    public PlayerData LoadFromString(string data)
    {
        var save = RecordJson.Read<PlayerData>(data);
        return save is { GameData: not null, PlayerWorldCollection.PlayerWorldDatas: { } worlds } && worlds.TrueForAll(IsWhole) ? save : throw new JsonException("The save holds no kingdom.");

        static bool IsWhole(PlayerWorldData world) => world is { Battlefield: not null, ParcelDataCollection: not null, QuestDataCollection: not null };
    }

    public bool Delete(string fileName)
    {
        try
        {
            return _saves.Delete(fileName);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Error($"{fileName} can't be deleted: {failure.Message}", failure);
            return false;
        }
    }

    public void SetAside(string fileName) => _saves.SetAside(fileName, replacement: null);

    public string? GetAsString() => _saves.Read(CurrentFile);

    public byte[]? GetAsBytes() => GetAsString() is { } text ? Encoding.UTF8.GetBytes(text) : null;

    public List<(string Path, byte[] Bytes)> GetAllAsBytes()
    {
        var files = new List<(string, byte[])>();
        try
        {
            foreach (var file in _saves.Files()) files.Add((file, File.ReadAllBytes(file)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"Not all saves can be read: {failure.Message}");
        }
        return files;
    }

    private string WriteGame()
    {
        using var gold = CarriedGold.PutBack();
        return RecordJson.Write(Owner.Services.Get<IGameDataService>().PlayerData);
    }

    private PlayerData? TryRead(string text)
    {
        try
        {
            return LoadFromString(text);
        }
        catch (Exception damage) when (damage is JsonException or FormatException or OverflowException or NotSupportedException)
        {
            Log.Warning($"A save can't be read: {damage.Message}");
            return null;
        }
    }
}
