using Xunit;

namespace Brimvale.Tests;

public sealed class FilmTests : IDisposable
{
    private readonly SavedGame _game = new();
    private readonly Films _films = new();
    private readonly List<string> _answers = [];

    public FilmTests() => IronSourceADsService.Provider = _films;

    public void Dispose()
    {
        IronSourceADsService.Provider = new TravellingPlayers();
        _game.Dispose();
    }

    private void Ask(bool force = false) => IronSourceADsService.StartAd(new Asker(_answers), "Place", "Test", seen => _answers.Add($"callback {seen}"), force);

    [Fact]
    public void Whoever_asks_hears_once_how_it_ended()
    {
        (string, Action)[] ends =
        [
            ("True", () => { _films.End(); _films.Leave(); }),
            ("False", _films.Leave),
            ("False", () => _films.Break("no picture")),
        ];
        foreach (var (answer, end) in ends)
        {
            _answers.Clear();
            Ask();
            Assert.Equal((0f, true), (SoundFX.GlobalMixer.Volume, UI.adIsOpen));
            end();
            Assert.Equal([answer, "callback " + answer], _answers);
            Assert.Equal((1f, false, false), (SoundFX.GlobalMixer.Volume, UI.adIsOpen, UI.videoPlayerIsOpen));
        }

        _answers.Clear();
        Ask();
        _films.IsThere = false;
        IronSourceADsService.StartAd(null, "Place", "Test", seen => _answers.Add($"other {seen}"));
        Assert.Equal((0f, true), (SoundFX.GlobalMixer.Volume, UI.adIsOpen));
        _films.End();
        Assert.Equal(["other False", "True", "callback True"], _answers);
        Assert.Equal(4, _films.Shown);
    }

    [Fact]
    public void Who_bought_the_game_free_of_films_sees_only_those_that_are_asked_for()
    {
        ShopPlayerDataService.Boot();
        ShopPlayerDataService.OnItemPurchased("de.quarn.brimvale.adfree", true);
        Ask();
        Assert.Equal(0, _films.Shown);
        Assert.Equal(["True", "callback True"], _answers);
        Ask(force: true);
        Assert.Equal(1, _films.Shown);
    }

    private sealed class Asker(List<string> answers) : IPopUp
    {
        public void OnVideoComplete(bool videoComplete) => answers.Add($"{videoComplete}");
    }

    private sealed class Films : FilmProvider
    {
        public bool IsThere { get; set; } = true;

        public int Shown { get; private set; }

        public override bool IsReady => IsThere;

        public override void Show(string placement) => Shown++;

        public void End() => Reward("Place");

        public void Leave() => Close();

        public void Break(string error) => Fail(error);
    }
}
