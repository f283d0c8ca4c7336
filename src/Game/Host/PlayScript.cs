using System.Globalization;

namespace Brimvale;

/// <summary>
/// Plays from a text file. Each line is <c>SECONDS COMMAND</c>: the command runs so many seconds after the one before.
/// <c>#</c> begins a remark.
/// </summary>
public sealed class PlayScript(IEnumerable<string> lines)
{
    private const string Quit = "quit";
    private const string Commands = "tap X Y, tap NAME, drag X Y X Y, key NAME, open NAME, shot FILE.png, focus lost|gained, away SECONDS, " + Quit;

    private readonly string[] _lines = [.. lines, "0 " + Quit];

    /// <summary>Runs to the end or to <c>quit</c>. Returns what failed, with its line, or nothing.</summary>
    public string? Run(GameHost game)
    {
        for (var i = 0; !game.Runtime.HasEnded; i++)
        {
            var words = _lines[i].Split('#')[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                game.Wait(Number(words[0]));
                game.CheckErrors();
                if (words.Length < 2) throw new FormatException("a command is missing");
                Run(game, words[1], words[2..]);
                game.CheckErrors();
            }
            catch (Exception failure)
            {
                return $"line {i + 1}, '{_lines[i].Trim()}': {failure.Message}";
            }
        }
        return null;
    }

    private static void Run(GameHost game, string command, string[] words)
    {
        if (command is "tap" or "drag" or "key" && !game.Runtime.HasFocus) throw new InvalidOperationException("the window is in the background");
        switch (command, words.Length)
        {
            case ("tap", 2) when float.TryParse(words[0], CultureInfo.InvariantCulture, out _):
                var place = Place(game, words);
                game.Tap(place.X, place.Y);
                break;
            case ("tap", >= 1): game.Tap(string.Join(' ', words)); break;
            case ("drag", 4): game.Drag(Place(game, words), Place(game, words[2..])); break;
            case ("key", 1): game.Key(words[0]); break;
            case ("open", >= 1): game.Open(string.Join(' ', words)); break;
            case ("shot", 1): game.Shot(words[0]); break;
            case ("focus", 1) when words[0] is "lost" or "gained": game.Runtime.SetFocus(words[0] == "gained"); break;
            case ("away", 1): game.Away(Number(words[0])); break;
            case (Quit, 0): game.Runtime.Quit(); break;
            default: throw new FormatException($"this is none of: {Commands}");
        }
    }

    private static Vector2 Place(GameHost game, string[] words)
    {
        var place = new Vector2(Number(words[0]), Number(words[1]));
        var (width, height) = (game.Runtime.Screen.Width, game.Runtime.Screen.Height);
        return place.X < width && place.Y < height ? place : throw new FormatException($"the picture has only {width} x {height} pixels");
    }

    private static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var value) && float.IsFinite(value) && value >= 0
            ? value
            : throw new FormatException($"'{word}' is no number from 0 up");
}
