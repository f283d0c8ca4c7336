namespace Brimvale.Bots;

/// <summary>One thing that a player does when he sees the occasion.</summary>
internal interface IHabit
{
    /// <returns>False when there was nothing to do; then the next habit has its turn.</returns>
    bool Act();
}

/// <summary>What every player does with: a finger, a purse and some patience.</summary>
internal sealed class Hands(GameHost game, Timeline timeline)
{
    private const double FilmSeconds = 7;

    public GameHost Game => game;

    public Finger Finger { get; } = new(game);

    public Timeline Timeline => timeline;

    public Buyer Buyer => field ??= new(Finger, timeline);

    /// <summary>Reads, thinks, looks.</summary>
    public void Wait(double seconds) => game.Wait(seconds);

    public void WatchFilm() => game.Wait(FilmSeconds);
}
