using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class PrivacyPanelTests
{
    [Fact]
    public void The_makers_page_is_linked_when_there_is_one_and_consent_is_asked_for_once() => GameHost.Play(game =>
    {
        var browser = new FakeBrowser();
        game.Runtime.Services.Set<Browser>(browser);
        game.Runtime.Services.Set(new ServiceAddresses { PrivacyPage = new Uri("https://example.com/privacy") });
        game.Wait(1);
        game.Tap("PrivacyPanel/Content/Buttons/Link");
        Assert.Equal("https://example.com/privacy", browser.Opened);
        Assert.Equal(0, Preferences.GetInt(StartPage.AcceptPrivacy));

        game.Tap("PrivacyPanel/Content/Buttons/Confirm");
        Assert.Equal((1, true), (Preferences.GetInt(StartPage.AcceptPrivacy), GameSettings.data.acceptPrivacy));
        game.Runtime.Scenes.Load(GameScenes.Start);
        game.Wait(0.5);
        Assert.False(game.Runtime.Scenes.Find<PrivacyPanel>()!.Active);
    });
}
