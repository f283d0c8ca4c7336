namespace Brimvale.Bots.Habits;

/// <summary>Spends crowns on whoever strikes hardest on each tower, then on making him stronger, and has both strike at the boss.</summary>
internal sealed class Heroes(Hands hands) : IHabit
{
    /// <summary>What ready fighters multiply the army's damage with in the time that a boss gives.</summary>
    public static double Help => 1 + Towers.Sum(tower => IsReady(tower) ? tower.Config!.Power * Math.Min(1, tower.Config.FinalBoostDuration / BossSeconds) : 0);

    private static Magus[] Towers => [World.instance.wizard, World.instance.druid];

    private static double BossSeconds => ((TimeSpan)GameDataService.GameConfig.BattlefieldConfigCollection.BossFightDuration).TotalSeconds;

    public bool Act()
    {
        if (!UI.IsGameFree || !Tutorial.HasReached(WorldData.TurorialState.BuyNextTarget)) return false;
        return Array.Exists(Towers, Hire) || Array.Exists(Towers, Train) || Array.Exists(Towers, Strike);
    }

    private static bool IsReady(Magus tower) => tower.data is { state: MagusData.State.available } || tower.data != null && !tower.IsInCoolDown && tower.TimeLeft > TimeSpan.Zero;

    private bool Hire(Magus tower)
    {
        var best = GameDataService.GameConfig.MagusConfigCollection.MagusConfigs
            .Where(fighter => fighter.type == tower.magusType && !fighter.IsHired && new MagusResearch(fighter.ResearchType).CanBuy).MaxBy(fighter => fighter.Attack);
        return best != null && (tower.data == null || best.Attack > tower.Config!.FinalAttack) && Buy(tower, $"{best.AssetRef}/Closed/Hire");
    }

    private bool Train(Magus tower) =>
        tower.data != null && new MagusResearch(tower.Config!.DPSResearchType).CanBuy && Buy(tower, $"{tower.Config.AssetRef}/Open/Texts/Power/Buy");

    private bool Buy(Magus tower, string path)
    {
        if (!hands.Finger.Tap(BattleField.instance!.buttonCasern)) return false;
        hands.Finger.Settle();
        if (UI.Layer<CasernLayer>() is not { } layer) return false;
        var isLeft = tower.magusType == MagusData.Type.left;
        hands.Finger.Tap(layer, isLeft ? "Left" : "Right");
        hands.Finger.Settle();
        var hasBought = hands.Finger.Tap((isLeft ? layer.LeftTower : layer.RightTower).Page.Find("Fighters/" + path)?.Get<ButtonBase>());
        hands.Finger.Settle();
        hands.Buyer.Leave();
        return hasBought;
    }

    /// <summary>Asked while the boss waits, he begins with the fight.</summary>
    private bool Strike(Magus tower) => tower.data is { state: MagusData.State.available } && BattlePanel.Current is { IsActive: true } && hands.Finger.Tap(tower.button);
}
