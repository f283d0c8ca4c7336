using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>A data folder whose game is started and left again as often as a test likes, without a picture.</summary>
public sealed class SessionFixture : IDisposable
{
    private readonly TestRuntime _game = new();

    public SessionFixture() => ContentData.loadData();

    public string Folder => _game.Folder;

    public DTO.PlayerData Save => GameDataService.PlayerData;

    public List<string> Errors => _game.Errors;

    public VirtualTime Time => _game.Time;

    public Runtime Runtime => _game.Runtime;

    public string this[string file] => Path.Combine(Folder, file);

    public static string Kingdom(int id) => PlayerPrefsService.WorldIdToFile(id);

    public static DTO.PlayerData Fresh(int kingdom)
    {
        var save = GameContent.Balance.TemplatePlayerData.ToDTO();
        save.KingdomId = save.CurrentWorldId = save.PrestigeIndex = kingdom;
        return save;
    }

    public void Put(string file, DTO.PlayerData save) => File.WriteAllText(this[file], RecordJson.Write(save));

    /// <summary>As a start of the game loads the save, until the kingdom is open.</summary>
    public SessionFixture Start()
    {
        Brimvale.Session.Begin();
        var boot = new Controls.PlayerData().Boot([]);
        while (!boot.IsCompleted) Runtime.Pump();
        boot.GetAwaiter().GetResult();
        if (Save.PlayerWorldCollection.PlayerWorldDatas.Count == 0) GameDataService.CreateNewWorld(Save.KingdomId, Save.PrestigeIndex);
        GameDataService.CurrentWorld = Save.CurrentWorld;
        Controls.PlayerData.CompleteStart();
        while (Runtime.IsBusy) Runtime.Pump();
        return this;
    }

    public void Wait(double seconds)
    {
        _game.Wait(seconds);
        while (Runtime.IsBusy) Runtime.Pump();
    }

    public static List<string> Notices()
    {
        var notices = new List<string>();
        while (PlayerNotices.Take() is { } notice) notices.Add(notice);
        return notices;
    }

    public void Dispose() => _game.Dispose();
}
