namespace Brimvale;

/// <summary>The battlefield below the wall, as the scene holds it: its record, its buttons, and what a victory brings.</summary>
public sealed partial class BattleField : Component
{
    public static BattleField? instance
    {
        get => Session.Current.BattleField;
        private set => Session.Current.BattleField = value;
    }

    /// <summary>The current world's battle; missing while no world is on the screen.</summary>
    public static BattleData? data
    {
        get => Session.Current.BattleData;
        private set => Session.Current.BattleData = value;
    }

    public BattlePanel? battlePanel { get; init; }

    public ButtonCasern? buttonCasern { get; init; }

    public SceneObject? SpecialFighterButtonLeft { get; init; }

    public SceneObject? SpecialFighterButtonRight { get; init; }

    /// <summary>Once for each world, before the fight begins.</summary>
    public void Init()
    {
        data = GameDataService.CurrentWorld!.Battlefield;
        InitData();
    }

    /// <summary>A kingdom opens also when one of these fails.</summary>
    private void InitData() => Guard.Run(this, static field =>
    {
        PushNotificationsService.ClearOrksDefeatedPush();
        PushNotificationsService.ClearSkillPush();
        CheckKnightExistInShop();
        field.battlePanel.Live()?.Init();
    });

    /// <summary>Opens the barracks, also from a knight's empty place. A beginner has to learn other things first.</summary>
    public void OpenPopup()
    {
        if (Tutorial.HasReached(WorldData.TurorialState.enableArmy)) UI.OpenCasern(0);
    }

    /// <summary>Skills that load remember when they were last seen.</summary>
    public static void SaveSkillLastSessionTime()
    {
        foreach (var knight in data?.knights ?? [])
            foreach (var skill in knight.skills)
                if (skill.state == KnightSkillData.State.loading) skill.lastSessionDate = TimeService.Current.UTCTime;
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (instance != this) return;
        instance = null;
        data = null;
    }

    private static void CheckKnightExistInShop()
    {
        foreach (var knight in data?.knights ?? [])
            if (knight.state == KnightData.State.active) KnightService.TakeOffSale(knight.id);
    }
}

public sealed partial class Session
{
    internal BattleField? BattleField;
    internal BattleData? BattleData;
}
