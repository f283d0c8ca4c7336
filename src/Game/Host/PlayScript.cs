using System.Globalization;

namespace Brimvale;

/// <summary>
/// Plays from a text file. Each line is <c>SECONDS COMMAND</c>: the command runs so many seconds after the one before.
/// <c>#</c> begins a remark.
/// </summary>
public sealed class PlayScript(IReadOnlyList<string> lines)
{
    /// <summary>Runs to the end or to <c>quit</c>. Returns what failed, with its line, or nothing.</summary>
    public string? Run(GameHost game)
    {
        for (var i = 0; i < lines.Count; i++)
        {
            var words = lines[i].Split('#')[0].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (words.Length == 0) continue;
            try
            {
                game.Wait(Number(words[0]));
                if (words.Length < 2) throw new FormatException("a command is missing");
                if (words[1] == "quit") break;
                Run(game, words[1], words[2..]);
                game.CheckErrors();
            }
            catch (Exception failure)
            {
                return $"line {i + 1}, '{lines[i].Trim()}': {failure.Message}";
            }
        }
        game.Runtime.Quit();
        return null;
    }

    private static void Run(GameHost game, string command, string[] words)
    {
        switch (command, words.Length)
        {
            case ("tap", 2) when float.TryParse(words[0], CultureInfo.InvariantCulture, out _):
                game.Tap(Number(words[0]), Number(words[1]));
                break;
            case ("tap", >= 1): game.Tap(string.Join(' ', words)); break;
            case ("drag", 4): game.Drag(new Vector2(Number(words[0]), Number(words[1])), new Vector2(Number(words[2]), Number(words[3]))); break;
            case ("key", 1): game.Key(words[0]); break;
            case ("open", >= 1): game.Open(string.Join(' ', words)); break;
            case ("shot", 1): game.Shot(words[0]); break;
            case ("focus", 1) when words[0] is "lost" or "gained": game.Runtime.SetFocus(words[0] == "gained"); break;
            case ("away", 1): game.Away(Number(words[0])); break;
            default: throw new FormatException($"'{command}' with {words.Length} words is no command");
        }
    }

    private static float Number(string word) =>
        float.TryParse(word, CultureInfo.InvariantCulture, out var value) ? value : throw new FormatException($"'{word}' is no number");
}
