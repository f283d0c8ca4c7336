namespace Brimvale;

/// <summary>Short messages on the player's desktop. Without a window nobody would see them, so these do nothing.</summary>
public class DesktopMessages
{
    /// <summary>Takes the place of an older one with the same id.</summary>
    public virtual Task Show(int id, string title, string text) => Task.CompletedTask;

    /// <summary>Takes back all that were shown, as far as the system can.</summary>
    public virtual Task Dismiss() => Task.CompletedTask;

    /// <summary>What the running system offers.</summary>
    public static DesktopMessages OfThisSystem() =>
        OperatingSystem.IsLinux() ? new DBusMessages()
        : OperatingSystem.IsMacOS() ? ScriptMessages.OnMac()
        : OperatingSystem.IsWindows() ? ScriptMessages.OnWindows()
        : new DesktopMessages();
}
