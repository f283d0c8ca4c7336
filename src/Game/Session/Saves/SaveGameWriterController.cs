using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controller;

/// <summary>Writes the game in memory to its file and brings it back.</summary>
public sealed partial class SaveGameWriterController : APIController<ISaveGameJSONWriter>, ISaveGameJSONWriterService
{
    // What is shorter holds no game, such as the "null" of a save that isn't there.
    private const int ShortestSave = 10;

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

    public void Replace(string fileName, string value) => _saves.Replace(fileName, value);

    public bool Has(string fileName) => _saves.Has(fileName);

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

    public void SetAside(string fileName)
    {
        _saves.SetAside(fileName);
        _saves.SetOlderAside(fileName);
    }

    public string? GetAsString() => _saves.Read(CurrentFile);

    public List<(string Path, byte[] Bytes)> GetAllAsBytes()
    {
        var files = new List<(string, byte[])>();
        try
        {
            foreach (var file in _saves.Files()) files.Add((file, SafeFile.Read(file)));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"Not all saves can be read: {failure.Message}");
        }
        return files;
    }

    private string WriteGame()
    {
        using var road = OnTheRoad.Clear();
        return RecordJson.Write(Owner.Services.Get<IGameDataService>().PlayerData);
    }
}
