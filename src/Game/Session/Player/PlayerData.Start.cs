namespace Brimvale.Controls;

/// <summary>Which kingdom the game starts with.</summary>
public sealed partial class PlayerData
{
    private static void Play(int kingdomId) =>
        PlayerPrefsService.CurrentPlayingKingdom = PlayerPrefsService.LastPlayedKingdom = PlayerPrefsService.WorldIdToFile(kingdomId);

    private static DTO.PlayerData StartFresh(IGameDTO content)
    {
        var save = content.TemplatePlayerData.ToDTO();
        Play(save.KingdomId);
        return save;
    }

    private DTO.PlayerData? FindSave(IGameDTO content)
    {
        var save = PlayerPrefsService.CurrentPlayingKingdom is { Length: > 0 } current ? Writer.Load(current) : null;
        save = AdoptDefaultFile(save) ?? save ?? FindLatestKingdom();
        if (save is not { IsSingleFileVersion: true }) save = ImportOldFiles(content) ?? save;
        if (save is { KingdomId: -1 }) save.KingdomId = save.PrestigeIndex = save.CurrentWorldId;
        return save;
    }

    /// <summary>A damaged save is gone from its place afterwards, so the next one is found.</summary>
    private DTO.PlayerData? FindLatestKingdom()
    {
        while (Files.FindLatestKingdom(out var id))
        {
            Play(id);
            if (Writer.Load() is { } save) return save;
        }
        return null;
    }

    /// <summary>
    /// Old versions had one file for the only kingdom. It is looked at once: its game goes on when there is none, or one that has
    /// hardly begun, and never in place of a kingdom that was played for longer.
    /// </summary>
    private DTO.PlayerData? AdoptDefaultFile(DTO.PlayerData? loaded)
    {
        if (Writer.Load(SaveFolder.DefaultFile) is not { } old) return null;
        if (old.KingdomId == -1) old.KingdomId = old.PrestigeIndex = old.CurrentWorldId;
        var file = PlayerPrefsService.WorldIdToFile(old.KingdomId);
        var isFurther = loaded == null || (loaded.CurrentWorldId == 0 && old.CurrentWorldId > 0);
        var isAdopted = isFurther && !(Writer.Load(file) is { } known && (TimeSpan)known.ActiveGameTime > old.ActiveGameTime);
        if (isAdopted)
        {
            Writer.SaveNow(file, RecordJson.Write(old), triggerEvent: false);
            Play(old.KingdomId);
        }
        Writer.SetAside(SaveFolder.DefaultFile);
        return isAdopted ? old : null;
    }

    private DTO.PlayerData? ImportOldFiles(IGameDTO content)
    {
        var files = new OldSaveFiles(Runtime.Current.Options.DataFolder);
        if (!files.Exist) return null;
        if (files.Import(content) is not { } save)
        {
            PlayerNotices.Add("Save_NoImport");
            return null;
        }
        Play(save.KingdomId);
        Writer.SaveNow(PlayerPrefsService.CurrentPlayingKingdom, RecordJson.Write(save), triggerEvent: false);
        return save;
    }

    /// <summary>
    /// An event's kingdom has the event's own rules and ends with it. Without word of the event its file waits, and the player
    /// goes on in the last regular kingdom. Diamonds come along.
    /// </summary>
    private void ApplyEvent(IGameDTO content)
    {
        if (Data.PlayerData.EventConfig is not { } known) return;
        var running = GetRemoteConfigEvents()?.GetByName(known.Name);
        if (running == null || !running.IsActive(TimeService.Current.UTCTime))
        {
            var (left, file) = (Data.PlayerData, PlayerPrefsService.CurrentPlayingKingdom);
            var save = Data.PlayerData = LeaveEvent(file) ?? StartFresh(content);
            save.ReturnFrom(left);
            _ = Try(() =>
            {
                Writer.SaveNow(PlayerPrefsService.CurrentPlayingKingdom, RecordJson.Write(save), triggerEvent: false);
                if (running != null) Writer.Delete(file);
                return Task.CompletedTask;
            });
            return;
        }
        Data.PlayerData.EventConfig = running;
        if (running.PrestigeConfig is { } kingdom) Data.GameConfig.PrestigeConfigCollection.PrestigeConfigs.Add(kingdom);
        new GameBalanacing { FormulaContext = running.FormulaContext, FormulaExtensions = running.FormulaExtensions }.ApplyTo(Data.GameConfig);
    }

    private DTO.PlayerData? LeaveEvent(string eventFile)
    {
        var last = PlayerPrefsService.LastPlayedKingdom;
        if (last.Length == 0 || last == eventFile || Writer.Load(last) is not { EventConfig: null } save) return FindLatestKingdom();
        PlayerPrefsService.CurrentPlayingKingdom = last;
        return save;
    }
}
