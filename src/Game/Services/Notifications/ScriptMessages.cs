using System.Diagnostics;

namespace Brimvale;

/// <summary>Messages through the script host that a system brings along. The texts go in as variables, never as part of the script.</summary>
public sealed class ScriptMessages(string program, params string[] arguments) : DesktopMessages
{
    private const string Title = "BRIMVALE_TITLE";
    private const string Text = "BRIMVALE_TEXT";

    public static ScriptMessages OnMac() =>
        new("osascript", "-e", $"display notification (system attribute \"{Text}\") with title (system attribute \"{Title}\")");

    public static ScriptMessages OnWindows() => new("powershell", "-NoProfile", "-WindowStyle", "Hidden", "-Command", $$"""
        $toasts = [Windows.UI.Notifications.ToastNotificationManager, Windows.UI.Notifications, ContentType = WindowsRuntime]
        $toast = $toasts::GetTemplateContent([Windows.UI.Notifications.ToastTemplateType]::ToastText02)
        $lines = $toast.GetElementsByTagName('text')
        $null = $lines.Item(0).AppendChild($toast.CreateTextNode($env:{{Title}}))
        $null = $lines.Item(1).AppendChild($toast.CreateTextNode($env:{{Text}}))
        $owner = '{1AC14E77-02E7-4E5D-B744-2EB1AE5198B7}\WindowsPowerShell\v1.0\powershell.exe'
        $toasts::CreateToastNotifier($owner).Show([Windows.UI.Notifications.ToastNotification]::new($toast))
        """);

    public override async Task Show(int id, string title, string text)
    {
        var start = new ProcessStartInfo(program, arguments) { CreateNoWindow = true, Environment = { [Title] = title, [Text] = text } };
        using var script = Process.Start(start)!;
        await script.WaitForExitAsync();
        if (script.ExitCode != 0) throw new InvalidOperationException($"{program} ended with {script.ExitCode}.");
    }
}
