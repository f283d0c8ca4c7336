/*
 * Checks the entity framework with a small entity, Guest: lookup by layer, service lifetimes,
 * pause and quit events, and timed jobs. Game creates a runtime and registers IGreeting; a Guest
 * made after that gets its services in Boot, so tests boot it before they ask for any. Destroy
 * must take the entity out of all of this again. Errors thrown by a Guest are collected in the
 * runtime's Errors, where the tests count them.
 */
using Brimvale.Engine;
using Halcyforge;
using Halcyforge.Controls.Entities;
using Xunit;
using IQueryable = Halcyforge.Controls.Entities.IQueryable;

namespace Brimvale.Tests;

public class EntityTests
{
    private static readonly Guid home = Guid.NewGuid();
    private static readonly Guid away = Guid.NewGuid();

    [Fact]
    public async Task Entities_find_each_other_in_their_layers_until_they_end()
    {
        using var game = Game();
        var (first, second) = (new Guest(away, home), new Guest(home));
        await first.Boot([]);
        await second.Boot([]);
        var search = second.Services.Get<IQueryableService>();

        // Both guests are in the home layer, and first is found because it booted first.
        Assert.Same(first.Services.Get<IGreeting>(), search.FindFirstEntity<IGreeting, Guest>());
        Assert.Same(second.Services.Get<IGreeting>(), search.FindByLambda<IGreeting, Guest>(guest => guest != first));
        Assert.Equal(2, search.FindAll<IGreeting, Guest>().Count);
        // Only first was entered in the away layer; a layer nobody has used yields null, not an
        // exception.
        Assert.Single(search.GetQueryService(away).FindAll<IGreeting, Guest>());
        Assert.Null(search.GetQueryService(Guid.NewGuid()).FindFirstEntity<IGreeting, Guest>());

        // The further type arguments are extra conditions: the entity must implement them all, and
        // Guest is no IGameData.
        Assert.NotNull(search.FindFirstEntity<IGreeting, Guest, ICoroutine, IEngineFocusHelper>());
        Assert.Empty(search.FindAll<IGreeting, Guest, Entities.IGameData>());

        // Second moves to where only first was.
        Assert.True(search.SwitchQueryService(second, away));
        // The same search object now answers for the away layer, where first and second both are.
        Assert.Equal(2, search.FindAll<IGreeting, Guest>().Count);
        // False, because the switch already took second out of home.
        Assert.False(search.GetQueryService(home).Remove(second));

        await first.Destroy();
        Assert.Same(second.Services.Get<IGreeting>(), search.FindFirstEntity<IGreeting, Guest>());
        Assert.Null(first.Services.Find<IQueryableService>());
        await second.Destroy();
        var third = new Guest(away);
        await third.Boot([]);
        // Third is alone in the away layer, so neither destroyed guest left an entry behind.
        Assert.Single(third.Services.Get<IQueryableService>().FindAll<IGreeting, Guest>());
    }

    [Fact]
    public void A_service_lives_as_long_as_it_was_registered_for()
    {
        using var container = new IoCContainer();
        container.Register<object>(() => "replaced");
        // A later registration for the same type replaces the earlier one, so a list is resolved
        // and not the string. With no lifetime given, each Resolve makes a new object.
        container.Register<object>(() => new List<int>());
        container.Register<Stream>(() => new MemoryStream()).AsSingleton();
        container.Register<MemoryStream>(() => new()).PerScope();
        var (first, second) = (container.CreateScope(), container.CreateScope());

        Assert.NotSame(Assert.IsType<List<int>>(first.Resolve<object>()), first.Resolve<object>());
        Assert.Same(first.Resolve<Stream>(), container.Resolve<Stream>());
        Assert.NotSame(first.Resolve<MemoryStream>(), second.Resolve<MemoryStream>());
        Assert.Throws<KeyNotFoundException>(first.Resolve<string>);

        // What a scope made ends with it, and nothing else.
        var own = first.Resolve<MemoryStream>();
        Assert.Same(own, first.Resolve<MemoryStream>());
        first.Dispose();
        // CanWrite turns false when a MemoryStream is disposed. Only the one made by the first
        // scope is closed; the second scope's and the singleton live on.
        Assert.Equal((false, true, true), (own.CanWrite, second.Resolve<MemoryStream>().CanWrite, container.Resolve<Stream>().CanWrite));
    }

    [Fact]
    public async Task One_failing_listener_keeps_no_other_from_saving()
    {
        using var game = Game();
        // The failing guest boots first, and the sound one must still hear everything.
        var (broken, sound) = (new Guest(home) { Fails = true }, new Guest(home));
        await broken.Boot([]);
        await sound.Boot([]);

        game.Runtime.SetPause(true);
        // One pause calls OnPauseOrQuit twice, so a listener must bear being told again.
        Assert.Equal(["left", "left"], sound.Heard);
        game.Runtime.SetPause(false);
        Assert.Equal(["left", "left", "back"], sound.Heard);
        await sound.Destroy();
        game.Runtime.Quit();
        // Destroyed before the quit, the sound guest hears nothing more.
        Assert.Equal(3, sound.Heard.Count);
        // The broken guest throws on each call: two for the pause, one for the return, one for the
        // quit.
        Assert.Equal(4, game.Errors.Count);
    }

    [Fact]
    public async Task Jobs_tick_on_though_one_fails()
    {
        using var game = Game();
        var guest = new Guest(home);
        await guest.Boot([]);
        var jobs = guest.Services.Get<ICoroutineService>();
        var (failing, steady, done) = (new List<double>(), new List<double>(), 0);
        // Without a duration the job runs on at the guest's TickTime of 60, even after a tick has
        // thrown.
        jobs.RegisterJob(_ =>
        {
            failing.Add(Math.Round(Time.Now));
            throw new InvalidOperationException("no room");
        }, () => { });
        // 120 is how long the job lasts, not its interval: it ticks at 60 and 120, and then the
        // last callback runs once. Returning false lets it go on.
        jobs.RegisterJob(120, _ =>
        {
            // Ticks fall on frames and so not exactly on the second, hence the rounding.
            steady.Add(Math.Round(Time.Now));
            return false;
        }, () => done++);

        game.Wait(185);
        Assert.Equal([60, 120, 180], failing);
        Assert.Equal([60, 120], steady);
        Assert.Equal((1, 3), (done, game.Errors.Count));
        await guest.Destroy();
        Assert.True(guest.AnySceneObject.IsDestroyed);
    }

    private static TestRuntime Game()
    {
        var game = new TestRuntime();
        IoCContainer.Current.Register<IGreeting>(() => new Greeting());
        return game;
    }

    private interface IGreeting : IAPIEntityService, IQueryService;

    private sealed class Greeting : IGreeting;

    private sealed class Guest(params IReadOnlyList<Guid> layers) : APIModel, IQueryable, IEngineFocusHelper, ICoroutine
    {
        public bool Fails { get; init; }

        public List<string> Heard { get; } = [];

        public IReadOnlyList<Guid> Layers => layers;

        /// <summary>
        /// Created with the guest, so a runtime must exist before any Guest is constructed.
        /// </summary>
        public SceneObject AnySceneObject { get; } = Runtime.Current.Scenes.Add(new SceneObject("Jobs"));

        public float TickTime => 60;

        public override async Task Boot(IReadOnlyList<object> arguments)
        {
            await SetupServices<IQueryableService>();
            await SetupServices<IEngineFocusHelperService>();
            await SetupServices<ICoroutineService>();
            await SetupServices<IGreeting>();
        }

        public void OnFocus() => Hear("back");

        public void OnPauseOrQuit() => Hear("left");

        private void Hear(string what)
        {
            // Thrown before anything is noted, so Heard stays empty for a failing guest.
            if (Fails) throw new InvalidOperationException("deaf");
            Heard.Add(what);
        }
    }
}
