namespace Brimvale;

public sealed partial class FirebaseManager
{
    public static void UnlockKnight(int id, int levelCount, string context) =>
        SetCustomEvent($"Knight{id}_Unlock", ("id", id), ("level", levelCount));

    public static void GoNextPrestige(int prestigeIndex, TimeSpan idleTime, TimeSpan gameTime) => SetCustomEvent(
        $"Prestige_Unlock{prestigeIndex}",
        ("IdleTime", idleTime.ToString(@"hh\:mm\:ss")),
        ("GameTime", gameTime.ToString(@"hh\:mm\:ss")),
        ("PrestigeIndex", prestigeIndex));

    public static void EnterPrestige() => SetCustomEvent("Prestige_Enter");

    public static void UnlockParcel()
    {
        var field = ParcelService.GetLastUnlockedParcelId(false);
        if (field >= 0) SetCustomEvent($"Field_Unlock{field}_P{GameDataService.PlayerData.PrestigeIndex}");
    }

    public static void ClaimAchievement(QuestData questData) => SetCustomEvent("Achievement_Claimed", ("QuestType", questData.questType));

    public static void OnManagerUse(ManagerDefinitionConfig manager, bool isCollector) =>
        SetCustomEvent("Managers_Changing", ("ManagerName", manager.Name), ("IsManagerCollector", isCollector));

    public static void OnManagerSell(ManagerDefinitionConfig manager, bool isCollector) =>
        SetCustomEvent("Managers_Sell", ("ManagerName", manager.Name), ("IsManagerCollector", isCollector));

    public static void OnAbholerUser(AbholerDefinitionConfig abholer) => SetCustomEvent("Abholer_Changing", ("AbholerName", abholer.Name));

    public static void OnAbholerSell(AbholerDefinitionConfig abholer) => SetCustomEvent("Abholer_Sell", ("AbholerName", abholer.Name));

    public static void TierUnlocked(int tierIndex) => SetCustomEvent("ResearchTierUnlocked", ("TierIndex", tierIndex));

    public static void ShareMade(string platform) => SetCustomEvent("ShareIsDone", ("platform", platform));

    public static void ShareAbort() => SetCustomEvent("ShareAbort");

    public static void OnPopupOpen(string context) => SetCustomEvent("PopupOpens", ("Context", context));

    /// <param name="winLose">"win" or "lose".</param>
    public static void AppsFlyer_Progress(int fieldCount, string winLose) =>
        Send(Sinks.Attribution, "Progress", ("Level", fieldCount), ("Status", winLose));
}
