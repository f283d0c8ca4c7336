namespace Brimvale;

/// <summary>What the king asks for. Solved quests lie on top.</summary>
public sealed class QuestLayer : LayerBase
{
    private const float SlideSeconds = 0.5f;

    private readonly LabelBox _praise = Kit.Paragraph("Praise", "", 36, TextAlign.Left);
    private readonly LabelBox _invitation = Kit.Text("Invitation", ContentData.getLabelText("Quests_King_Take"), 32, color: Tone.Tan);

    public List<QuestPanel> questPanels { get; private set; } = [];

    /// <summary>The reward is in the player's hands: the quest, which has begun anew, goes to the end of the list.</summary>
    public void OnClaimed(QuestPanel panel)
    {
        // Whoever was quick has left before the chest came.
        if (IsDestroyed) return;
        SoundFX.PlaySound("QuestSolved");
        Slide(panel, questPanels.Count - 1);
        panel.Object.Active = QuestService.IsShown(panel.data);
        // Diamonds out of a chest may have solved another one.
        foreach (var solved in questPanels.FindAll(quest => quest.data.state == Quest.State.solved)) Slide(solved, 0);
        ShowKing();
        if (!QuestService.GetActiveQuestState()) Delay(SlideSeconds, CloseItself);
    }

    /// <summary>Gives a quest another place in the list; those that it passes make room.</summary>
    private void Slide(QuestPanel panel, int place)
    {
        var before = questPanels.ToList();
        questPanels.Remove(panel);
        questPanels.Insert(place, panel);
        panel.Object.MoveTo(place);
        var height = ((Box)panel.Object).Area.Height;
        for (var i = 0; i < questPanels.Count; i++)
        {
            var row = questPanels[i].Object;
            if (before[i] == questPanels[i]) continue;
            row.Position = new Vector2(0, Math.Sign(before.IndexOf(questPanels[i]) - i) * height);
            row.Move(Vector2.Zero, SlideSeconds).With(Ease.OutCubic);
        }
    }

    private void ShowKing()
    {
        var solved = QuestService.CountSolved();
        _praise.Text = solved switch
        {
            0 => ContentData.getLabelText("Quests_King"),
            1 => ContentData.getLabelText("Quests_King_One"),
            _ => ContentData.getLabelText("Quests_King_Many", solved),
        };
        _invitation.Active = solved > 0;
    }

    private Row BuildKing()
    {
        var king = new Figure("king");
        king.Size = 0.9f / king.SizeInPlay;
        return new Row("King",
            new Box("Figure", new SceneObject("King", king) { Position = new(0, 100) }) { Size = new(200, 210) },
            new Column("Bubble", new SpeechGround(new(0, 0.5f)), _praise, _invitation) { Padding = new Margin(42, 24, 32, 28), Grow = 1 })
        { Spacing = 40 };
    }

    public static Box Build()
    {
        QuestService.UpdateValues();
        var layer = new QuestLayer();
        DataService.data.QuestDataCollection.quests!.ForEach(QuestService.SetUp);
        var quests = DataService.data.QuestDataCollection.quests!.FindAll(QuestService.IsShown);
        // The most advanced come first, of equals the newer ones.
        quests.Reverse();
        layer.questPanels = [.. quests.OrderByDescending(QuestService.GetProgress).Select(quest => new QuestPanel(layer, quest))];
        layer.ShowKing();
        var screen = Kit.Layer(layer, ContentData.getLabelText("QuestLayer_Title"), Hue.Gold,
            layer.BuildKing(), new Columns("Quests", [.. layer.questPanels.Select(panel => panel.Build())]) { Spacing = 12 });
        screen.Content.Heads = 1;
        screen.AddCounters(CurrencyType.Gold);
        return screen;
    }
}
