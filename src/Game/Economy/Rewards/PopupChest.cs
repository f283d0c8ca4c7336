namespace Brimvale;

/// <summary>A chest drops in, is tapped open, and what was in it flies to its counter.</summary>
public sealed partial class PopupChest : Popup
{
    private const float LandsBy = 1;
    private const float PaysAfter = 0.4f;
    private const float GrowSeconds = 0.8f;
    private const float ExitAfter = 0.5f;

    private Action? _collected;
    private Action? _paid;
    private bool _canExit;

    private static RewardConfig Config => GameDataService.GameConfig.RewardConfig;

    public required Figure Chest { get; init; }

    public required ChestReward Reward { get; init; }

    /// <summary>What the player taps to open the chest.</summary>
    public required Box StartButton { get; init; }

    public required Box ExitButton { get; init; }

    public required Particles Particles { get; init; }

    public bool IsOpen { get; private set; }

    /// <summary>What the chest pays; real money stands for an item.</summary>
    public Price Content { get; private set; }

    /// <summary>Empty for a chest with money.</summary>
    public string ItemId { get; private set; } = "";

    /// <summary>Gold, which now and then turns out to be diamonds.</summary>
    /// <param name="reward">Gold.</param>
    /// <param name="callback">The chest has gone.</param>
    /// <param name="skin">The chest's kind.</param>
    /// <param name="forceCoins">No diamonds.</param>
    /// <param name="paid">Happens together with the payment: for what must not be saved without it.</param>
    public void OpenPanel(double reward, Action? callback, ChestSkin skin, bool forceCoins, Action? paid = null) =>
        Show(Roll(reward, skin, forceCoins), callback, skin, paid);

    public void OpenPanelWithCrowns(double reward, Action? callback, ChestSkin skin) => Show(new(reward, CurrencyType.Crowns), callback, skin);

    /// <summary>A thing, which the caller hands over when the chest is open.</summary>
    public void OpenPanel(string itemId, Action? callback, ChestSkin skin, Action? paid = null)
    {
        ItemId = itemId;
        Show(new(0, CurrencyType.RealMoney), callback, skin, paid);
        if (itemId.Equals("SkelettKey", StringComparison.OrdinalIgnoreCase)) PrestigeService.UnlockNextPrestigeWithKey();
    }

    /// <summary>What was rolled before.</summary>
    public void OpenPanel(Price content, Action? callback, ChestSkin skin, Action? paid) => Show(content, callback, skin, paid);

    /// <summary>What a chest of this kind holds now; some gold turns out to be diamonds.</summary>
    public static Price Roll(double reward, ChestSkin skin, bool forceCoins)
    {
        if (DataService.data.turorialState == WorldData.TurorialState.GetReward) return new(Config.FirstQuestDiamonds, CurrencyType.Diamonds);
        var isLucky = Chance.Random.Next(Config.LuckyChestOneIn) == 0 && !forceCoins;
        if (skin == ChestSkin.golden && (isLucky || GameDataService.PlayerData.IsFirstBalloonReward)) return RollDiamonds(Config.GoldenChestDiamonds);
        if (skin == ChestSkin.silver && isLucky) return RollDiamonds(Config.SilverChestDiamonds);
        if (reward == 0) reward = DataService.data.simlpeIdleCash / 1.5;
        return new(GetGold(reward), CurrencyType.Gold);
    }

    private static Price RollDiamonds(Vector2 range) => new(Chance.Random.Next((int)range.X, (int)range.Y + 1), CurrencyType.Diamonds);

    /// <summary>What a chest with so much gold pays: never nothing, and more with research.</summary>
    public static double GetGold(double reward) => Math.Max(reward, Config.ChestLeastGold) * BoostResearchService.GetEffectPower(BoostResearchType.ChestOutcomeIncrease, 1);

    private void Show(Price content, Action? callback, ChestSkin skin, Action? paid = null)
    {
        _paid = paid;
        if (content.Type != CurrencyType.RealMoney) ItemId = "";
        (Content, _collected, _canExit, IsOpen) = (content, callback, false, false);
        Reward.Active = StartButton.Active = ExitButton.Active = false;
        if (content.Type == CurrencyType.RealMoney) Reward.ShowItem(ItemId);
        else Reward.ShowMoney(content);
        SoundFX.PlaySound("OpenBossPopup");
        UI.SetPressedUIElement(true);
        UI.SetPopupState(UI.PopupState.open, this);
        Motion.Cancel(Object);
        Active = true;
        Chest.Skin = NameOf(skin);
        Chest.Happened -= OnChestEvent;
        Chest.Happened += OnChestEvent;
        Chest.Play("in");
        Chest.Queue("shake");
        Delay(LandsBy, LetOpen);
    }

    private static string NameOf(ChestSkin skin) => skin is > ChestSkin.defaultSkin and <= ChestSkin.crown ? skin.ToString() : nameof(ChestSkin.wood);

    private void OnChestEvent(string name)
    {
        if (IsOpen) return;
        if (name == "swoosh") SoundFX.PlaySound("ChestSwoosh");
        if (name != "hit") return;
        SoundFX.PlaySound("ChestHit");
        Particles.Dust(Particles.PlaceOf(Chest.Object), 8, 2.6f);
        LetOpen();
    }

    /// <summary>When the chest has landed, or should have.</summary>
    private void LetOpen()
    {
        if (!IsOpen) StartButton.Active = true;
    }

    public void OpenChest()
    {
        if (IsOpen) return;
        IsOpen = true;
        StartButton.Active = false;
        AchievementService.AddTaskProgress("GeneralChestCount", 1);
        SoundFX.PlaySound("ChestPop");
        Chest.Play("open");
        Chest.Queue("opened");
        Particles.LevelUp(Particles.PlaceOf(Chest.Object) - new Vector2(0, 330), 1.8f);
        Delay(PaysAfter, () =>
        {
            Pay();
            _paid?.Invoke();
        });
        Reward.Active = true;
        (Reward.Scale, Reward.Position) = (Vector2.Zero, new Vector2(0, 350));
        Reward.Resize(1, GrowSeconds).With(Ease.OutCubic);
        Reward.Move(Vector2.Zero, GrowSeconds).With(Ease.OutCubic);
        Delay(ExitAfter, () =>
        {
            _canExit = true;
            ExitButton.Active = true;
            buttonExit?.enable = true;
        });
    }

    private void Pay()
    {
        switch (Content.Type)
        {
            case CurrencyType.Gold:
                CoinBlast.SetQuestCoinBlast(Reward, CoinBlast.CoinType.money, 24, true);
                break;
            case CurrencyType.Crowns:
                CoinBlast.SetQuestCoinBlast(Reward, CoinBlast.CoinType.crowns, 24, true);
                GameDataService.PlayerData.HasCollectedNewPrestigeReward = true;
                break;
            case CurrencyType.Diamonds:
                CoinBlast.SetQuestCoinBlast(Reward, CoinBlast.CoinType.ruby, 12, true);
                break;
            default:
                return;
        }
        CurrenciesService.Reward(Content);
    }

    public override void Exit()
    {
        if (!_canExit || UI.isLocked) return;
        _canExit = false;
        Chest.Play("empty").Then(Close);
    }

    private void Close()
    {
        base.Exit();
        // The screen was locked meanwhile: the player closes it later.
        if (_canExit = Active) return;
        Chest.Happened -= OnChestEvent;
        (Content, ItemId) = (default, "");
        var collected = _collected;
        _collected = null;
        collected?.Invoke();
    }
}
