using static Brimvale.WorldData;

namespace Brimvale;

/// <summary>What the king says to a step.</summary>
public static partial class Tutorial
{
    /// <summary>Of the text for a step; its headline's is the same with "_Title".</summary>
    private static string? LabelOf(TurorialState state) => state switch
    {
        TurorialState.worker => "Tutorial_worker",
        TurorialState.collector => "Tutorial_collector",
        TurorialState.startLevelUpParcel => "Tutorial_levelupParcel",
        TurorialState.levelUpCollector => "Tutorial_levelUpCollector",
        TurorialState.activateParcelManager => "Tutorial_activateParcelManager",
        TurorialState.showCollectManager or TurorialState.activateCollectManager => "Tutorial_activateCollectManager",
        TurorialState.showBooster => "Tutorial_ShowBoost",
        TurorialState.enableArmy => "Tutorial_enableArmy",
        TurorialState.executeImproveLevelUpCollector => "Tutorial_startImproveLevelUpCollector",
        TurorialState.ArmyReady => "Tutorial_ArmyReady",
        TurorialState.ExpandButton => "Tutorial_ExpandButton",
        TurorialState.BuildNewWheatParcel => "Tutorial_BuildWheat",
        TurorialState.GetReward => "Tutorial_CollectReward",
        TurorialState.StartUseGlobalBooster => "Tutorial_UseGlobalBoost",
        _ => null,
    };

    /// <summary>Empty where the king has nothing to say. After the first steps he names what is worth saving for.</summary>
    public static string GetTutorialText(TurorialState state)
    {
        if (state is TurorialState.BuyNextTarget or TurorialState.NextTargetPurchased) return GetHint();
        return LabelOf(state) is { } label ? ContentData.getLabelText(label) : "";
    }

    internal static string GetTutorialTitle(TurorialState state) => LabelOf(state) is { } label ? ContentData.getLabelText(label + "_Title") : "";

    /// <summary>What the king says instead while gold or knights are wanting.</summary>
    /// <param name="price">What the step costs, while it can't be paid; else 0.</param>
    /// <param name="isNew">The step's own words can't have been read yet.</param>
    internal static string? GetAside(double price, bool isNew)
    {
        var label = World.turorialState switch
        {
            TurorialState.ArmyReady when TutorialAims.BossWaits && !TutorialAims.IsArmyStrong => "Tutorial_BossWaits",
            TurorialState.ArmyReady when !isNew && !TutorialAims.BossWaits && World.Battlefield.DefeatedOrks > 0 => "Guide_Sword",
            _ when price == 0 => null,
            TurorialState.activateParcelManager => "Tutorial_SaveForField",
            TurorialState.activateCollectManager => "Tutorial_SaveForCollectors",
            TurorialState.enableArmy => "Tutorial_SaveForKnight",
            _ => "Tutorial_Wait",
        };
        return label == null ? null : ContentData.getLabelText(label, ToolCollection.GetNumberString(price));
    }

    internal static string GetText(Advice advice) => advice.Kind switch
    {
        AdviceKind.CollectorsLevel => ContentData.getLabelText("Guide_Collectors"),
        AdviceKind.FieldLevel => ContentData.getLabelText("Guide_Field", advice.Id + 1),
        AdviceKind.FieldManager => ContentData.getLabelText("Guide_Manager", advice.Id + 1),
        AdviceKind.CollectorsManager => ContentData.getLabelText("NextTarget_Bubble_ManagerAbholer"),
        AdviceKind.Knight when advice.Id == 0 => ContentData.getLabelText("Guide_Blade"),
        AdviceKind.Knight when KnightService.GetKnightData(advice.Id) is { state: not KnightData.State.active } => ContentData.getLabelText($"NextTarget_Bubble_Ritter{advice.Id + 1}"),
        AdviceKind.Knight => ContentData.getLabelText("Guide_Knight", ContentData.getLabelText($"Knight_{advice.Id}")),
        _ => GetHint(),
    };

    /// <summary>Of what the hand points at; nothing where the step itself asks for it.</summary>
    internal static string? GetText(Component aim) => aim switch
    {
        LostChest => ContentData.getLabelText("Guide_Chest"),
        Weapon => ContentData.getLabelText("Guide_Orks"),
        Worker or Collector when !IsLearning => ContentData.getLabelText("Guide_Earn"),
        _ when aim == UI.instance!.shopButton.Button || aim == UI.instance.mapButton.Button => GetHint(),
        _ when aim == UI.instance.leftUI.Festival && EventService.Running is { } festival => ContentData.getLabelText("Event_Begins", PrestigeService.NameOf(festival.PrestigeConfig)),
        _ when aim == BossCall.Current || aim == BattlePanel.Current.Live()?.startButton => BossCall.Words,
        _ when aim == Obstacle.instance.Live()?.deleteButton => ContentData.getLabelText("Tutorial_ExpandButton"),
        _ when Brimvale.World.instance.parcelList.Exists(land => land.openButton == aim) => ContentData.getLabelText("Tutorial_FieldReady"),
        _ => null,
    };

    private static string GetHint()
    {
        if (!IsHelpWelcome) return "";
        if (PrestigeService.HasKeyForNextPrestige()) return ContentData.getLabelText("Guide_Sail", PrestigeService.NameOf(PrestigeService.GetNext()!));
        if (NextTargetService.GetNextTarget() is not { } target) return "";
        if (target is { ItemType: NextTargetType.FieldManager, HasMinimumField: false })
            return ContentData.getLabelText("NextTarget_UnlockNextField", World.ParcelDataCollection.ParcelDatas.Count + 1);
        return NextTargetService.FieldIndex(target.TargetName) is { } field
            ? ContentData.getLabelText("NextTarget_Bubble_ManagerField", field + 1)
            : ContentData.getLabelText("NextTarget_Bubble_" + target.TargetName);
    }

    private static void ShowText()
    {
        // While he calls the player to a reward, all else can wait.
        if (TutorialGuide.Current.Live() is not { } guide || King.Current.Live() is { HasRewardProcessed: true }) return;
        var state = World.turorialState;
        if (state == TurorialState.GetReward) King.Current.Live()?.SetAttention();
        if (state == TurorialState.StartUseGlobalBooster) King.Current.Live()?.SetIdle();
        guide.Words.Begin(GetTutorialTitle(state), GetTutorialText(state));
    }

    /// <summary>What he recommends may have been bought by now, or something cheaper has come up.</summary>
    internal static void RefreshHint()
    {
        if (World.turorialState is TurorialState.BuyNextTarget or TurorialState.NextTargetPurchased) ShowText();
    }

    // ---- the king ----

    public static void OnKingIsSleeping() => King.Current.Live()?.Say("");

    public static void OnKingIsAwake() => TutorialGuide.Current.Live()?.Words.CallOver();

    public static void OnQuestAvailable() => TutorialGuide.Current.Live()?.Words.Announce(ContentData.getLabelText("QuestClaimable"));

    public static void OnQuestClaimed() => ShowText();
}
