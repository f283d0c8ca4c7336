namespace Brimvale.Bots.Habits;

/// <summary>Takes what quests, tasks and awards have earned.</summary>
internal sealed class Rewards(Hands hands) : IHabit
{
    public bool Act()
    {
        var isTaking = UI.Layer<LayerBase>() switch
        {
            QuestLayer quests => Take(quests.questPanels.Find(quest => quest.data.state == Quest.State.solved)),
            AchievementLayer awards => awards.Panels.Exists(Take) || hands.Finger.Tap(awards.Object.All<AchievementTaskElement>().FirstOrDefault(task => task.IsClaimable)),
            null when QuestService.GetActiveQuestState() => hands.Finger.Tap(UI.instance!.leftUI, "Quests"),
            null when UI.instance!.achievementsButton.Alert.Active => hands.Finger.Tap(UI.instance.achievementsButton.Button),
            _ => false,
        };
        if (isTaking) hands.Finger.Settle();
        return isTaking;
    }

    private bool Take(Component? panel) => panel != null && hands.Finger.Tap(panel, "Claim");
}
