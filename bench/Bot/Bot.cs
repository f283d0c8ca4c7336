using Brimvale.Bots.Greedy;
using Brimvale.Bots.Habits;
using Brimvale.Bots.Obedient;

namespace Brimvale.Bots;

/// <summary>
/// Plays the game with nothing but a finger. What kind of player he is lies in his habits: at each moment he does the first thing
/// on his list for which there is an occasion. A feature that wants a player's hands adds a habit to both lists.
/// </summary>
public sealed class Bot
{
    private const float Step = 0.05f;

    private readonly GameHost _game;
    private readonly Func<Hands, IReadOnlyList<IHabit>> _character;
    private IReadOnlyList<IHabit> _habits;
    private double _nextLook;

    private Bot(GameHost game, Func<Hands, IReadOnlyList<IHabit>> character)
    {
        _game = game;
        game.Step = Step;
        Timeline = new Timeline(() => game.Time.GetUtcNow().UtcDateTime);
        _character = character;
        _habits = character(new Hands(game, Timeline));
    }

    public Timeline Timeline { get; }

    /// <summary>Knows the numbers: buys what pays back soonest.</summary>
    public static Bot Greedy(GameHost game) => new(game, hands =>
    [
        new Answers(hands), new Rewards(hands), new Guests(hands), new HelpingHand(hands), new Voyage(hands), new LeaveLayers(hands), new Pointers(hands),
        new Work(hands), new Conquest(hands), new Boosts(hands), new Heroes(hands), new Challenge(hands), new Investments(hands), new Battle(hands),
    ]);

    /// <summary>Does what the hand, the king and the marks ask for, and nothing cleverer.</summary>
    public static Bot Obedient(GameHost game) => new(game, hands =>
    [
        new Answers(hands), new Rewards(hands), new Guests(hands), new HelpingHand(hands), new Voyage(hands), new Work(hands), new Obedience(hands),
        new LeaveLayers(hands), new Boosts(hands), new Heroes(hands), new Marks(hands), new SteadyFight(hands),
    ]);

    /// <summary>Through the start page into the kingdom.</summary>
    public void Enter()
    {
        if (UI.HasLoadedCompletely) return;
        _game.WaitUntil(() => StartPage.Current != null, "the start page is there");
        // He knows the story.
        Preferences.Set(StartPage.HasSeenIntro, "1");
        _game.Wait(1);
        if (Preferences.GetInt(StartPage.AcceptPrivacy) != 1) _game.Tap("PrivacyPanel/Content/Buttons/Confirm");
        _game.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
    }

    /// <param name="time">At most.</param>
    /// <param name="until">Ends the play as soon as it holds; not asked between two kingdoms.</param>
    /// <returns>Whether it holds.</returns>
    public bool Play(TimeSpan time, Func<bool>? until = null)
    {
        for (var end = Time.Real + time.TotalSeconds; Time.Real < end;)
        {
            if (UI.HasLoadedCompletely && until?.Invoke() == true) return true;
            if (!Act()) _game.Wait(0.3);
            // On the way to another kingdom there is nothing to see.
            if (Time.Real < _nextLook || !UI.HasLoadedCompletely) continue;
            _nextLook = Time.Real + 1;
            Timeline.Look();
        }
        return false;
    }

    /// <summary>The player does something else, and comes back to all that is his.</summary>
    public void Leave(TimeSpan away)
    {
        var owned = new Belongings();
        Timeline.Skip(away);
        _game.Away(away.TotalSeconds);
        _game.Wait(1);
        owned.Check(away);
    }

    /// <summary>The player closes the game and opens it again. He has forgotten what he was about to do, but not what is his.</summary>
    public void Restart(TimeSpan away)
    {
        var owned = new Belongings();
        Timeline.Skip(away);
        _game.Restart(away);
        (_habits, _nextLook) = (_character(new Hands(_game, Timeline)), 0);
        Enter();
        owned.Check(away);
    }

    /// <summary>Closes the game after this time, in the middle of whatever he is doing, unless something holds before.</summary>
    /// <returns>Whether it holds.</returns>
    public bool PlayAndRestart(TimeSpan time, TimeSpan away, Func<bool> until)
    {
        var end = Time.Real + time.TotalSeconds;
        _game.Present = () =>
        {
            if (Time.Real >= end) throw new OperationCanceledException();
        };
        try
        {
            if (Play(2 * time, until)) return true;
        }
        catch (OperationCanceledException)
        {
        }
        finally
        {
            _game.Present = null;
        }
        Restart(away);
        return until();
    }

    /// <summary>False when there is nothing to do but wait.</summary>
    private bool Act()
    {
        if (!UI.HasLoadedCompletely) return false;
        foreach (var habit in _habits)
            if (habit.Act()) return true;
        return false;
    }
}
