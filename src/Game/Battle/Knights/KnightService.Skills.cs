namespace Brimvale;

public static partial class KnightService
{
    /// <summary>Until the first of the loading skills is ready; zero when none loads.</summary>
    public static TimeSpan GetNextUnlockableTimespan()
    {
        var now = Now;
        var next = TimeSpan.Zero;
        foreach (var skill in LoadingSkills())
        {
            var rest = Spans.Between(now, skill.FinalEndTime);
            if (rest > TimeSpan.Zero && (next == TimeSpan.Zero || rest < next)) next = rest;
        }
        return next;
    }

    /// <summary>Research also shortens what is loading already.</summary>
    public static void RefreshSkillCooldownTimes()
    {
        var decrease = GetSkillDecrease();
        foreach (var skill in LoadingSkills()) skill.DecreaseSeconds = decrease;
    }

    /// <summary>Seconds that research adds to the hour of a skill: zero or less.</summary>
    public static float GetSkillDecrease()
    {
        var hour = (float)KnightSkills.Duration.TotalSeconds;
        return hour / BoostResearchService.GetEffectPower(BoostResearchType.KnightSkillTimeReduction, 1) - hour;
    }

    private static IEnumerable<KnightSkillData> LoadingSkills() =>
        from knight in Roster
        where knight.state == KnightData.State.active
        from skill in knight.skills
        where skill.state == KnightSkillData.State.loading
        select skill;
}
