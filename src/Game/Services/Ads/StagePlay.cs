namespace Brimvale;

/// <summary>What the travelling players show: one of a few very short plays.</summary>
public sealed class StagePlay(SceneObject boards, Particles particles, Action<StagePlay> script) : Component
{
    private const float Floor = 168;
    private const float Wings = 340;
    private const float Height = 1.5f;

    private static readonly Action<StagePlay>[] plays = [PlayDuel, PlayNap, PlayMagic];

    public static StagePlay Choose(SceneObject boards, Particles particles) =>
        new(boards, particles, plays[Runtime.Current.Random.Next(plays.Length)]);

    protected override void OnStarted() => script(this);

    /// <summary>The ork comes to steal, and the knight to see about that.</summary>
    private static void PlayDuel(StagePlay play)
    {
        var ork = play.Enter("ork", Wings, 110, 0.2f, 1.2f);
        var knight = play.Enter("knight", -Wings, -70, 1.1f, 0.9f);
        play.At(2.2f, () => knight.Play("attack"));
        play.At(2.5f, () => ork.Play("hit"));
        play.At(3.1f, () => knight.Play("attack"));
        play.At(3.4f, () => ork.Play("die"));
        play.At(4.1f, () => play.Applaud(knight));
    }

    /// <summary>The king sleeps through everything but his daughter.</summary>
    private static void PlayNap(StagePlay play)
    {
        var king = play.Put("king", 90);
        king.Play("sleep");
        var princess = play.Enter("princess", -Wings, -110, 0.6f, 1.2f);
        play.At(2, () => princess.Play("wave"));
        play.At(2.7f, () => king.Play("wake"));
        play.At(3.8f, () =>
        {
            king.Play("wave");
            play.Applaud(princess);
        });
    }

    /// <summary>Where does the wizard get all his gold from?</summary>
    private static void PlayMagic(StagePlay play)
    {
        var wizard = play.Enter("wizard", -Wings, -130, 0.2f, 1.1f);
        play.At(1.6f, () => wizard.Play("attack"));
        Figure? chest = null;
        play.At(2.1f, () =>
        {
            chest = play.Put("chest", 90);
            chest.Size = 0.3f;
            chest.Play("in");
        });
        play.At(3.4f, () =>
        {
            chest!.Play("open");
            chest.Queue("opened");
            play.Applaud(wizard);
        });
    }

    private void At(float seconds, Action act) => Delay(seconds, act);

    private void Applaud(Figure player)
    {
        if (player.Has("cheer")) player.Play("cheer");
        particles.Confetti(new Vector2(0, -60), 40);
        particles.Throw("icons/coin", new Vector2(0, 60), 8, 0.8f, 520);
    }

    private Figure Put(string kind, float x)
    {
        var figure = new Figure(kind) { Size = Height };
        boards.Add(new SceneObject(kind, figure) { Position = new(x, Floor) });
        return figure;
    }

    private Figure Enter(string kind, float from, float to, float after, float seconds)
    {
        var figure = Put(kind, from);
        var clip = figure.Has("walk") ? "walk" : "idle";
        figure.Play(clip);
        figure.Object.Move(new Vector2(to, Floor), seconds).After(after).Then(() => figure.Play("idle"));
        return figure;
    }
}
