using System.Diagnostics;
using System.Reflection;

namespace Brimvale.Tests;

/// <summary>The real program, as a player starts it, without needing a screen.</summary>
internal static class DesktopProgram
{
    private static readonly string dll = typeof(DesktopProgram).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(entry => entry.Key == "DesktopProgram").Value!;

    public static string Folder => Path.GetDirectoryName(dll)!;

    public static Process Start(params ReadOnlySpan<string> arguments) => StartOn("offscreen", arguments);

    private static Process StartOn(string screen, ReadOnlySpan<string> arguments)
    {
        var start = new ProcessStartInfo("dotnet", [dll, .. arguments]) { RedirectStandardError = true, RedirectStandardOutput = true };
        start.Environment["SDL_VIDEODRIVER"] = screen;
        start.Environment["SDL_AUDIODRIVER"] = "dummy";
        return Process.Start(start)!;
    }

    /// <summary>What it said when it ended in failure, or nothing.</summary>
    /// <param name="screen">"offscreen" has a graphics card, at least a simulated one; "dummy" has none.</param>
    /// <param name="arguments">As a player would give them.</param>
    public static string? RunOn(string screen, params ReadOnlySpan<string> arguments)
    {
        using var program = StartOn(screen, arguments);
        var said = program.StandardError.ReadToEnd();
        program.WaitForExit();
        return program.ExitCode == 0 ? null : $"exit code {program.ExitCode}: {said}";
    }
}
