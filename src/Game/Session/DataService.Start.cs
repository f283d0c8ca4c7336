namespace Brimvale;

public sealed partial class DataService
{
    /// <summary>Starts the loaded world: its rules first, then what shows it, then the screen around it.</summary>
    public static void LoadData(World? world)
    {
        PushNotificationsService.Init();
        data = GameDataService.CurrentWorld!;
        if (data.bankBalance < 0) data.bankBalance = 0;
        SavedDates.Mend(GameDataService.PlayerData, Now);
        PatchWorldData();
        InviteBack();
        NextTargetService.FollowKingdom();
        ShopPlayerDataService.Boot();
        ValueLibrary.Instance!.InitValueLibrary();
        // By the income with which the player left: what follows may work it out anew, and there are no fields yet.
        PauseHelpers();
        CountAbsence();
        FormulaService.Init();
        KnightRoster.Complete(data.Battlefield);
        PatchService.Init();
        ManagerService.Init();
        HelpToolTipService.Init();
        TrommlerDataService.Init();
        GameDataService.Boot();
        BoosterService.Boot();
        BoostResearchService.Init();
        world?.Init();
        UI.InitUI();
        FirebaseManager.SetCustomEvent("session_start");
    }

    /// <summary>Gives the save what it lacks, and begins to count the time of playing.</summary>
    private static void PatchWorldData()
    {
        data.JokerPlayerData ??= new();
        data.BallonPlayerData ??= new();
        data.Trommler ??= [];
        data.AutoTapperPlayerData ??= new();
        data.AutoTapperPlayerData.StartTime ??= new();
        data.AutoTapperPlayerData.LastUsedTime ??= new();
        // Nobody was away from a world without a date.
        if (data.lastSessionDate == default) data.lastSessionDate = Now;
        if (data.lastFightSessionDate == default) data.lastFightSessionDate = Now;
        var player = GameDataService.PlayerData;
        player.Boot();
        player.Patch(GameDataService.GameConfig);
        CalculateIdleTime();
        player.StartGameTime = Runtime.Current.IsBeside ? null : Now;
    }
}
