using Brimvale.Developer;

namespace Brimvale.Desktop;

/// <summary>Plays a script, with or without a window, and ends.</summary>
internal static class ScriptGame
{
    public static int Run(ProgramOptions options, string data)
    {
        string[] lines;
        try
        {
            lines = File.ReadAllLines(options.Play!);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The play script can't be read: {failure.Message}");
            return 2;
        }
        var (width, height) = options.Size ?? (1080, 1920);
        using var game = new GameHost(new HostOptions
        {
            DataFolder = data, Seed = options.Seed ?? 1, Clock = options.Clock, Width = width, Height = height, Language = options.Language,
        });
        if (options.Developer) DeveloperBuild.Start(game.Runtime);
        using var window = options.Window ? GameWindow.Open(width, height, exactPixels: true) : null;
        using var drawer = new SceneDrawer();
        if (window != null)
        {
            game.Present = () =>
            {
                window.DropEvents();
                window.Draw(drawer);
                window.Show();
            };
            game.ReadWindow = () => window.Read(drawer);
        }
        if (new PlayScript(lines).Run(game) is not { } failed) return 0;
        Console.Error.WriteLine($"{options.Play} failed in {failed}");
        return 1;
    }
}
