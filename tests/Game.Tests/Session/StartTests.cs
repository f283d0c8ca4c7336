using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class StartTests
{
    [Fact]
    public void A_new_player_reaches_a_kingdom_that_is_saved_when_the_window_is_left() => GameHost.Play(game =>
    {
        Preferences.Set(StartPage.AcceptPrivacy, 1);
        game.WaitUntil(() => DataService.HasData, "the kingdom is loaded");
        Assert.Equal("Brimvale-Kingdom-0.json", PlayerPrefsService.CurrentPlayingKingdom);
        Assert.Equal("Brimvale-Kingdom-0.json", PlayerPrefsService.LastPlayedKingdom);

        var file = Path.Combine(game.Runtime.Options.DataFolder, "Brimvale-Kingdom-0.json");
        Assert.False(File.Exists(file));
        game.Runtime.SetFocus(false);
        Assert.True(File.Exists(file));
    });

    [Fact]
    public void A_damaged_save_is_told_in_the_game() => GameHost.Play(game =>
    {
        Preferences.Set(StartPage.AcceptPrivacy, 1);
        File.WriteAllText(Path.Combine(game.Runtime.Options.DataFolder, "Brimvale-Kingdom-0.json"), "x");
        game.WaitUntil(() => UI.currentPopup is PopupNotice { Active: true }, "the notice is shown");
        game.Wait(0.5);
        game.Tap("Confirm");
        game.Wait(0.5);
        Assert.False(UI.IsAnyPopupOpen);
    });
}
