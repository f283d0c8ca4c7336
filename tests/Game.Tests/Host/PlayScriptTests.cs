using System.Text.RegularExpressions;
using Xunit;

namespace Brimvale.Tests;

public class PlayScriptTests
{
    [Theory]
    [InlineData("first-steps.play")]
    [InlineData("screens.play")]
    [InlineData("five-kingdoms.play")]
    public void The_scripts_that_picture_the_game_play_to_their_end(string script) => GameHost.Play(game =>
    {
        // The way counts here, not the pictures.
        var lines = File.ReadLines(Path.Combine(AppContext.BaseDirectory, script)).Select(line => Regex.Replace(line, " shot .*", " focus gained")).ToList();
        if (lines.Exists(line => line.Contains("--developer"))) Developer.DeveloperBuild.Start(game.Runtime);
        Assert.Null(new PlayScript(lines).Run(game));
    });

    [Fact]
    public void A_script_says_which_line_failed_and_why() => GameHost.Play(game =>
    {
        (string Line, string Why)[] cases =
        [
            ("tap PrivacyPanel/Content/Buttons/Nothing", "does not exist"),
            ("tap PrivacyPanel/Content/Buttons/Link", "is hidden"),
            ("tap 2000 10", "1080 x 1920"),
            ("open map", "There is no screen 'map' before the kingdom is there"),
            ("dance", "tap X Y"),
        ];
        game.Wait(1);
        foreach (var (line, why) in cases)
        {
            var failure = new PlayScript(["# nothing yet", "0.1 " + line]).Run(game);
            Assert.StartsWith($"line 2, '0.1 {line}': ", failure);
            Assert.Contains(why, failure);
        }
        Assert.Contains("'soon' is no number", new PlayScript(["soon quit"]).Run(game));
        game.Runtime.SetFocus(false);
        Assert.Contains("background", new PlayScript(["0 tap 10 10"]).Run(game));
        Assert.Null(new PlayScript(["1 quit", "0 never reached"]).Run(game));
        Assert.True(game.Runtime.HasEnded);
    });
}
