using System.Diagnostics;
using System.Reflection;

namespace Brimvale.Tests;

/// <summary>The real program, as a player starts it, without needing a screen.</summary>
internal static class DesktopProgram
{
    private static readonly string Dll = typeof(DesktopProgram).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(entry => entry.Key == "DesktopProgram").Value!;

    public static Process Start(params ReadOnlySpan<string> arguments)
    {
        var start = new ProcessStartInfo("dotnet", [Dll, .. arguments]) { RedirectStandardError = true, RedirectStandardOutput = true };
        start.Environment["SDL_VIDEODRIVER"] = "offscreen";
        start.Environment["SDL_AUDIODRIVER"] = "dummy";
        return Process.Start(start)!;
    }

    /// <summary>What it said when it ended in failure, or nothing.</summary>
    public static string? Run(params ReadOnlySpan<string> arguments)
    {
        using var program = Start(arguments);
        var said = program.StandardError.ReadToEnd();
        program.WaitForExit();
        return program.ExitCode == 0 ? null : $"exit code {program.ExitCode}: {said}";
    }
}
