namespace Brimvale;

/// <summary>
/// A skill loads for some time, also while the game is closed; then the player claims it and the knight hits harder for good.
/// A knight learns his skills one after the other.
/// </summary>
public static class KnightSkills
{
    public static TimeSpan Duration => TimeSpan.FromSeconds(ValueLibrary.Instance!.skillCountdownTime);

    private static int DearestSkip => ValueLibrary.Instance!.SkillSkipPrice;

    private static DateTime Now => TimeService.Current.UTCTime;

    /// <summary>Moves a skill on whose level was reached or whose time has passed.</summary>
    public static void Refresh(KnightData knight, KnightSkillData skill)
    {
        if (skill.state == KnightSkillData.State.inactive && knight.state == KnightData.State.active && KnightTraining.LevelOf(knight) >= skill.startLevel)
            skill.state = KnightSkillData.State.active;
        if (skill.state == KnightSkillData.State.loading && RestOf(skill) == TimeSpan.Zero) skill.state = KnightSkillData.State.available;
    }

    /// <summary>All before it are claimed.</summary>
    public static bool CanStart(KnightData knight, KnightSkillData skill) =>
        skill.state == KnightSkillData.State.active && knight.skillCount > knight.skills.IndexOf(skill);

    public static void Start(KnightSkillData skill)
    {
        skill.StartTime = skill.lastSessionDate = Now;
        skill.EndTime = Now + Duration;
        skill.DecreaseSeconds = KnightService.GetSkillDecrease();
        skill.state = KnightSkillData.State.loading;
    }

    public static TimeSpan RestOf(KnightSkillData skill)
    {
        if (skill.EndTime is null or { IsEmpty: true }) skill.EndTime = (DateTime)(skill.StartTime ?? Now) + Duration;
        return Spans.Between(Now, skill.End);
    }

    /// <summary>The part of the whole time that is still to go, from 1 to 0.</summary>
    public static float RestPartOf(KnightSkillData skill) => (float)(RestOf(skill) / Duration);

    /// <summary>Diamonds for not waiting: the most in the beginning, one near the end.</summary>
    public static int SkipPriceOf(KnightSkillData skill) =>
        Math.Clamp((int)(1 + RestPartOf(skill) / 0.9f * (DearestSkip - 1)), 1, DearestSkip);

    /// <returns>False when there aren't enough diamonds.</returns>
    public static bool Skip(KnightSkillData skill)
    {
        if (skill.state != KnightSkillData.State.loading || !DataService.BuyWithSuperCash(SkipPriceOf(skill))) return false;
        FirebaseManager.SetCustomEvent("Supercash_Paid");
        skill.state = KnightSkillData.State.available;
        return true;
    }

    /// <summary>A film has been watched: the time is over.</summary>
    public static void Finish(KnightSkillData skill)
    {
        if (skill.state != KnightSkillData.State.loading) return;
        skill.EndTime = Now;
        skill.state = KnightSkillData.State.available;
    }

    /// <summary>Takes the skill's gold only from who has it.</summary>
    public static void Claim(KnightData knight, KnightSkillData skill)
    {
        if (skill.state != KnightSkillData.State.available) return;
        skill.state = KnightSkillData.State.claimed;
        PatchService.UpdateAttack(knight);
        AchievementService.OnKnightSkillClaimed(knight);
        Controls.Battlefield.RefreshBattleStatus();
        DataService.Buy(skill.price);
    }
}
