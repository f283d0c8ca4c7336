using Brimvale.DTO;

namespace Brimvale.Tests;

/// <summary>The whole real game, played from its kingdom on.</summary>
internal static class Kingdom
{
    /// <summary>Starts a new game, lets the test set the scene, and plays.</summary>
    public static void Play(Action<GameHost> play) => GameHost.Play(game =>
    {
        game.Enter();
        play(game);
    });

    /// <summary>Plays, closes the game, and opens it again so much later by the clock.</summary>
    public static void Restart(Action<GameHost> before, TimeSpan later, Action<GameHost> after) => Restart((TimeSpan.Zero, before), (later, after));

    /// <summary>Opens the game again and again, each time so long after the first by the clock.</summary>
    public static void Restart(params IReadOnlyList<(TimeSpan Clock, Action<GameHost> Play)> visits) => GameHost.Play(game =>
    {
        var start = game.Time.GetUtcNow();
        foreach (var visit in visits)
        {
            if (visit != visits[0]) game.Restart(start + visit.Clock - game.Time.GetUtcNow());
            game.Enter();
            visit.Play(game);
        }
    });

    /// <summary>Another field that is worked, without anybody who works.</summary>
    public static Parcel AddField()
    {
        World.instance.CreateParcel(true);
        var field = World.instance.currentParcel!;
        field.SetParcelState(ParcelData.ParcelState.active);
        return field;
    }

    /// <summary>As after a victory: the next field lies behind the wall.</summary>
    public static void Win()
    {
        World.instance.CreateParcel(false);
        World.instance.obstacle.ShowDeleteButton();
        Obstacle.SetNewOstaclePosition();
    }
}
