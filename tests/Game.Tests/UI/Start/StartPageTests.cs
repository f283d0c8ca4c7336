using Brimvale.Engine;
using Halcyforge;
using Halcyforge.Controls.Entities;
using Xunit;

namespace Brimvale.Tests;

public sealed class StartPageTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;

    private HostOptions Options => new() { DataFolder = _folder, Seed = 1 };

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void The_story_is_told_once_and_a_tap_turns_the_page()
    {
        GameHost.Play(game =>
        {
            game.Wait(1);
            game.Tap("PrivacyPanel/Content/Buttons/Confirm");
            game.WaitUntil(() => Story(game) != null, "the story begins");
            Assert.StartsWith("Brimvale was", Sentence(game));
            game.Wait(0.5);
            game.Tap(540, 900);
            game.Wait(0.2);
            Assert.StartsWith("One day", Sentence(game));
            game.WaitUntil(() => UI.HasLoadedCompletely, "the kingdom is open");
            game.Wait(0.5);
            Assert.Null(Story(game));
        }, Options);
        GameHost.Play(game => game.WaitUntil(() =>
        {
            Assert.Null(Story(game));
            return UI.HasLoadedCompletely;
        }, "the kingdom is open"), Options);
    }

    [Fact]
    public void The_bar_moves_on_while_somebody_does_not_answer_and_ends_with_the_kingdom() => GameHost.Play(game =>
    {
        Preferences.Set(StartPage.AcceptPrivacy, 1);
        Preferences.Set(StartPage.HasSeenIntro, "1");
        // A game that waits for ever.
        game.Runtime.Scenes.Register(GameScenes.Game);
        game.Wait(4);
        var bar = StartPage.Current!.Bar;
        var last = bar.Value;
        Assert.InRange(last, 0.5f, 0.9f);
        for (var second = 0; second < 8; second++)
        {
            game.Wait(1);
            Assert.InRange(bar.Value, last + 0.0001f, 0.99f);
            last = bar.Value;
        }
        IoCContainer.Current.Resolve<IGameProgressLoaderService>().TriggerLoadComplete();
        Assert.Equal(1, bar.Value);
    }, Options);

    private static IntroAnimation? Story(GameHost game) => game.Runtime.Scenes.Find<IntroAnimation>();

    private static string Sentence(GameHost game) => ((LabelBox)Story(game)!.Object.Find("Texts/Top")!).Text;
}
