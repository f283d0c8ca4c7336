namespace Brimvale;

/// <summary>
/// Buys levels for a field or the collectors: shows how many levels the chosen factor gives for which price, and never sells
/// beyond the end of the current segment.
/// </summary>
public abstract class LevelPopup : Popup
{
    private const int Ten = 10;

    /// <summary>The pause after a completed segment, in which its celebration is seen.</summary>
    private const float SegmentPause = 1;

    public enum PopupType
    {
        undefined,
        parcel,
        collector,
    }

    public PopupType popupTyp { get; init; }

    /// <summary>Points at the confirm button in the tutorial.</summary>
    public SceneObject? tutoralArrow { get; set; }

    /// <summary>Points at the close button when the player has bought enough.</summary>
    public Box ArrowClosePointer { get; } = TappingHand.AtEdge();

    public LevelUpFactorPanel? levelUpFactorPanel { get; set; }

    public LevelProgressBar? progressBar { get; set; }

    /// <summary>The total price.</summary>
    public LabelBox? priceLabel { get; set; }

    public Parcel? targetParcel { get; set; }

    /// <summary>Levels of the current offer.</summary>
    public int LevelUpAmount { get; private set; }

    /// <summary>The figures change because levels were bought: they roll.</summary>
    protected bool IsBuying { get; private set; }

    private static PlayerWorldData World => DataService.data;

    /// <summary>The current segment and the level count within it.</summary>
    private (int Last, int Next, int Count) Segment => popupTyp switch
    {
        PopupType.parcel when targetParcel is { data: var land } => (land.lastBoosterLevel, land.nextBoosterLevel, land.levelCount),
        PopupType.collector => (World.lastCollectorLevel, World.nextCollectorLevel, World.collectorLevelCount),
        _ => default,
    };

    /// <summary>Whoever buys sees his gold; its counter in the kingdom lies behind the popup.</summary>
    protected override void OnCreated()
    {
        var purse = Kit.Counter("Purse", CurrencyType.Gold.Icon(), "", new CurrencyCounter(CurrencyType.Gold));
        (purse.Anchor, purse.Margin) = (Anchor.TopLeft, new Margin(18, 20, 0, 0));
        Object.Add(purse);
    }

    /// <summary>After the bar has celebrated a completed segment the next one begins.</summary>
    public void UpdateProgressAfterBooster() => progressBar?.TweenToValue(Percent(Segment), particles: true);

    /// <summary>Writes all figures.</summary>
    protected virtual void SetLabel() { }

    /// <summary>Marks a figure that something multiplies now.</summary>
    protected static void ShowBoost(LabelBox badge, float factor)
    {
        badge.Active = factor != 1;
        badge.Text = "x" + ToolCollection.GetDecimalString(factor);
    }

    /// <summary>A hand leads on: to the next level, or back to the game.</summary>
    public void Guide(bool toLevel)
    {
        tutoralArrow?.Active = toLevel;
        ArrowClosePointer.Active = !toLevel;
    }

    /// <summary>Boosters have changed what the popup shows.</summary>
    public void UpdateLabel() => SetLabel();

    /// <summary>Raises the collectors.</summary>
    protected virtual void LevelUp(int levels) { }

    /// <summary>The picture shares the joy of a new level.</summary>
    protected virtual void Celebrate() { }

    /// <summary>After the offer was computed anew.</summary>
    protected virtual void OnLevelUpAmount() { }

    /// <summary>The price of the level that lies so many levels ahead.</summary>
    public double GetCurrentCost(int counter) => popupTyp switch
    {
        PopupType.parcel => targetParcel!.GetLevelPrice(counter),
        PopupType.collector => CollectorManager.instance!.GetNextAbholerPrice(counter),
        _ => 0,
    };

    /// <summary>Computes the offer: how many levels for which price.</summary>
    public void CalculateTotalPrice(bool updateButton)
    {
        if (popupTyp == PopupType.undefined || (popupTyp == PopupType.parcel && targetParcel == null)) return;
        var segment = Segment;
        var most = levelUpFactorPanel?.levelUpFactor switch
        {
            LevelUpFactorPanel.UpToTen => Ten,
            LevelUpFactorPanel.Most => int.MaxValue,
            _ => 1,
        };
        (availableLevel, requestedPrice) = CountAffordable(Math.Min(most, segment.Next + 1 - segment.Count));
        if (availableLevel == 0 || DataService.endlessMoney) requestedPrice = GetCurrentCost(0);
        if (DataService.endlessMoney) availableLevel = 1;
        progressBar?.SetProgessPreview(Percent(segment with { Count = segment.Count + availableLevel }));
        LevelUpAmount = availableLevel;
        OnLevelUpAmount();
        priceLabel?.Text = ToolCollection.GetNumberString(requestedPrice);
        if (updateButton) buttonConfirm?.UpdateState(requestedPrice);
    }

    /// <summary>Sells what is offered: paid first, then given.</summary>
    public override void Comfirm()
    {
        if (availableLevel > 0 && (DataService.Buy(requestedPrice) || DataService.endlessMoney)) Give(availableLevel);
        if (targetParcel is { data: var field } && progressBar?.BonusContainer is { } bonus) bonus.Active = field.levelCount > field.MaxLevelOnSlot;
        buttonConfirm?.enable = true;
        if (tutoralArrow is not { Active: true }) return;
        tutoralArrow.Active = false;
        if (World.turorialState == WorldData.TurorialState.startLevelUpParcel) Tutorial.SetNextState();
    }

    /// <summary>The bar without any motion.</summary>
    protected void SetLevelProgress() => progressBar?.SetProgessFillAmount(Percent(Segment));

    /// <summary>How much of a segment a level count fills; 100 when it is complete.</summary>
    private static float Percent((int Last, int Next, int Count) segment) =>
        segment.Next > segment.Last ? 100f / (segment.Next - segment.Last) * (segment.Count - segment.Last - 1) : 0;

    private void Give(int levels)
    {
        IsBuying = true;
        var segment = Segment;
        if (popupTyp == PopupType.collector) LevelUp(levels);
        else targetParcel!.LevelUp(levels);
        var percent = Percent(segment with { Count = segment.Count + levels });
        if (percent >= 100) CompleteSegment();
        progressBar?.TweenToValue(percent, particles: true);
        SetLabel();
        CalculateTotalPrice(true);
        IsBuying = false;
        Celebrate();
    }

    private (int Levels, double Price) CountAffordable(int most)
    {
        var (levels, price) = (0, 0.0);
        for (; levels < most; levels++)
        {
            var sum = price + GetCurrentCost(levels);
            if (ToolCollection.DoubleToBigInteger(sum) > World.bankBalance) break;
            price = sum;
        }
        return (levels, price);
    }

    /// <summary>Pays diamonds, unless the field only regains what it had.</summary>
    private void CompleteSegment()
    {
        lockConfirmButton = true;
        if (buttonConfirm is { } button)
        {
            button.SetInactive();
            Delay(SegmentPause, button.ReactivateButton);
        }
        if (targetParcel is { data: var field } && field.levelCount <= field.MaxLevelOnSlot) return;
        DataService.AddSuperCash(GameDataService.GameConfig.RewardConfig.MilestoneDiamonds);
    }
}
