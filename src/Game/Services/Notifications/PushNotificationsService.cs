namespace Brimvale;

/// <summary>When the desktop should speak up for the closed game. It shows no messages yet: the calls only mark the moments.</summary>
public static class PushNotificationsService
{
    public static void Init() { }

    public static void CancelAllNotification() { }

    public static void CreateWelcomeBackPush(TimeSpan delay) { }

    public static void CreateOrksDefeatedPush(TimeSpan delay) { }

    public static void ClearOrksDefeatedPush() { }

    public static void CreateSkillPush(TimeSpan delay) { }

    public static void ClearSkillPush() { }

    public static void CreateConstructionPush(TimeSpan delay) { }

    public static void ClearConstructionPush() { }
}
