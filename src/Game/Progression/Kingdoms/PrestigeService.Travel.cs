namespace Brimvale;

/// <summary>Leaving one kingdom for another. Each has a save of its own, and the game starts anew with the other one.</summary>
public static partial class PrestigeService
{
    /// <summary>Enters an event's kingdom. The kingdom that is left waits in its save.</summary>
    public static void EnterPrestige(int id, EventConfig eventConfig)
    {
        if (Controls.PlayerData.MigrationHelper is not { } files || DataService.instance is not { } session) return;
        session.Enabled = false;
        Controls.PlayerData.SaveNow();
        var isNew = !files.HasKingdomSingle(id);
        if (!files.EnsureKingdomFile(id))
        {
            session.Enabled = true;
            return;
        }
        var left = Player;
        PlayerPrefsService.LastPlayedKingdom = PlayerPrefsService.WorldIdToFile(left.KingdomId);
        PlayerPrefsService.CurrentPlayingKingdom = PlayerPrefsService.WorldIdToFile(id);
        Controls.PlayerData.Load();
        Player.PrestigeDataCollection = left.PrestigeDataCollection;
        Player.EventConfig = eventConfig;
        Player.GameData = left.GameData;
        Player.BoostResearchDataCollection.SetByEpic(left.BoostResearchDataCollection.GetByEpic(true));
        Player.EnterPrestige(id, left.CurrentWorld, eventConfig.PrestigeConfig, clear: isNew);
        Controls.PlayerData.SaveNow();
        DestroyAndReloadGame();
    }

    /// <summary>Ends everything that belongs to the kingdom and starts the game again with the save that is chosen now.</summary>
    public static void DestroyAndReloadGame() => Controls.BrimvaleGame.DestroyWorld(() => Runtime.Current.Scenes.Load(GameScenes.Start));
}
