namespace Brimvale;

/// <summary>One of the king's quests: what he asks for, how far the player is, and what it brings.</summary>
public sealed class QuestPanel : ActivatableItem
{
    private static readonly Dictionary<Quest.QuestType, (string Label, string Picture)> looks = new()
    {
        [Quest.QuestType.parcel] = ("questField", "icons/research-field"),
        [Quest.QuestType.coins] = ("questCoins", "icons/coin"),
        [Quest.QuestType.supercash] = ("questSupercash", "icons/diamond"),
        [Quest.QuestType.thief] = ("questThief", "icons/face-robber"),
        [Quest.QuestType.Collector] = ("questCollector", "icons/face-collector"),
        [Quest.QuestType.Trommler] = ("questTrommler", "icons/face-drummer"),
        [Quest.QuestType.Wizard] = ("questWizard", "icons/fighter-wizard"),
        [Quest.QuestType.Druid] = ("questDruid", "icons/fighter-druid"),
        [Quest.QuestType.Autotapper] = ("questAutotapper", "icons/face-helping-hand"),
        [Quest.QuestType.KingWakeUp] = ("questKingWakeUp", "icons/face-king"),
        [Quest.QuestType.BallonUsed] = ("questBallon", "icons/face-balloon"),
        [Quest.QuestType.JokerUsed] = ("questJoker", "icons/face-jester"),
        [Quest.QuestType.MegaBoosterUsed] = ("questMegaBoost", "icons/bolt"),
    };

    private readonly QuestLayer _layer;
    private readonly LabelBox _goal = Kit.Title("Goal", "", 38);
    private readonly Bar _progress = Kit.Bar("Progress", Hue.Gold);
    private readonly Image _rewardPicture = new("world/chest-silver") { SticksOut = true };
    private readonly LabelBox _reward = Kit.Text("Amount", "", 32);
    private readonly ButtonCallback _claim = new();
    private readonly Box _light = Kit.Sunlight(700);
    private readonly Box _mark = Kit.Alert();

    public QuestPanel(QuestLayer layer, QuestData quest)
    {
        (_layer, data) = (layer, quest);
        _claim.callback = Claim;
        _light.Floats = true;
    }

    public QuestData data { get; }

    public override void UpdateValues()
    {
        var isSolved = data.state == Quest.State.solved;
        var (label, _) = looks[data.questType];
        _goal.Text = ContentData.getLabelText(data.targetValue == 1 ? label + "_One" : label).Replace("#", Number(data.targetValue), StringComparison.Ordinal);
        _progress.Text = $"{Number(data.currentValue)} / {Number(data.targetValue)}";
        _progress.Value = (float)QuestService.GetProgress(data);
        _progress.Hue = isSolved ? Hue.Green : Hue.Gold;
        var item = data.questType == Quest.QuestType.parcel ? QuestService.NextItem : null;
        _rewardPicture.Picture = item == null ? "world/chest-silver" : $"{ShopPlayerDataService.GetBuyableItemConfig(item)?.Icon}";
        _reward.Text = item == null ? Number(PopupChest.GetGold(data.reward)) : ProductTexts.Title(item);
        Get<Image>()!.Picture = isSolved ? "interface/card-gold" : "interface/card";
        _light.Active = _mark.Active = isSolved;
        if (isSolved) _claim.SetActive();
        else _claim.SetInactive();
    }

    protected override void OnEnabled() => UpdateValues();

    private void Claim() => QuestService.Claim(data, () => _layer.OnClaimed(this));

    private static string Number(double value) => ToolCollection.GetNumberString(value);

    public Row Build()
    {
        var reward = new Row("Reward", Kit.Text("Caption", ContentData.getLabelText("Quests_Reward"), 30, color: Tone.Tan),
            new Box("Icon", _rewardPicture) { Size = new(48, 46) }, _reward) { Spacing = 12 };
        return Kit.Card($"{data.questType}", this, _light, Kit.Portrait("Picture", Hue.Blue, looks[data.questType].Picture),
            new Column("Texts", _goal, _progress.Sized(float.NaN, 46), reward) { Grow = 1, Spacing = 2 },
            Kit.Button("Claim", Hue.Green, ContentData.getLabelText("Quests_Claim"), _claim).Sized(250), _mark);
    }
}
