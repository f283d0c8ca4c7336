namespace Brimvale;

/// <summary>The king's travelling players: a little stage with a play of a few seconds.</summary>
public sealed class TravellingPlayers : FilmProvider
{
    private Theatre? _theatre;

    public override bool IsReady => _theatre.Live() == null;

    public override void Show(string placement)
    {
        try
        {
            _theatre = Runtime.Current.Scenes.Add(Theatre.Build(() => Reward(placement), Close)).GetInChildren<Theatre>();
        }
        catch (Exception failure)
        {
            _theatre?.DestroyObject();
            Fail(failure.Message);
        }
    }
}
