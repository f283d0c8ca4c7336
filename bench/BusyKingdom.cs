using System.Numerics;
using Brimvale.DTO;

namespace Brimvale.Bench;

/// <summary>The busiest kingdom there is: 18 fields with all workers and managers, 8 collectors, nine knights and three rows of orks.</summary>
internal static class BusyKingdom
{
    private const int Fields = 18;
    private const int Collectors = 8;
    private const int Knights = 9;

    /// <summary>Enters a new game and fills its first kingdom. The view stands at the battle.</summary>
    public static void Enter(GameHost host)
    {
        host.WaitUntil(() => StartPage.Current != null, "the start page is there");
        host.Wait(1);
        host.Tap("PrivacyPanel/Content/Buttons/Confirm");
        host.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
        Fill();
        host.Wait(20);
        LookAt(1);
    }

    public static void Fill()
    {
        Tutorial.SetTutorialState(WorldData.TurorialState.NextTargetPurchased);
        FillFields();
        // Strong orks stay on their feet.
        GameDataService.GameConfig.BattlefieldConfigCollection.BattlefieldStartInfo.OrksHP = 1e15;
        for (var id = 1; id <= Knights; id++) Controls.Battlefield.LevelKnight(id, 30);
    }

    /// <summary>From 0, the castle, to 1, the battle.</summary>
    public static void LookAt(float part) => CameraDrag.instance!.JumpToPosition(-CameraDrag.instance.bottomBorder * part);

    private static void FillFields()
    {
        var world = World.instance;
        DataService.data.bankBalance = BigInteger.Pow(10, 15);
        while (world.parcelList.Count < Fields) world.CreateParcel(true);
        foreach (var field in world.parcelList)
        {
            field.SetParcelState(ParcelData.ParcelState.active);
            field.LevelUp(300);
            field.AddNewWorker();
            field.ActivateManager();
        }
        while (world.collectorManager.collectorList.Count < Collectors) world.collectorManager.UpdateCollectorList(true);
        CollectorManager.LevelUp(60);
        world.collectorManager.StartManager();
        DataService.data.obstaclePosition = world.parcelList[^1].data.yPos;
        world.obstacle.Init();
    }
}
