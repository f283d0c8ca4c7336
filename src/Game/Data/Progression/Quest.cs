namespace Brimvale;

/// <summary>What quests ask for and how far they are.</summary>
public class Quest
{
    public enum QuestType
    {
        parcel,
        coins,
        supercash,
        thief,
        Collector,
        Trommler,
        Wizard,
        Druid,
        Autotapper,
        KingWakeUp,
        BallonUsed,
        JokerUsed,
        MegaBoosterUsed,
    }

    public enum State
    {
        inactive,
        active,
        solved,
        claimed,
        hidden,
    }
}
