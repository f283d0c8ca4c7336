/*
 * Checks the life of components and of the runtime around them: callback order, scene loading,
 * focus and pause, preferences, logs and background work. The usual test adds a Witness, acts on
 * the runtime, calls Turn and compares the words heard. Clearing the list after the first turn
 * leaves only the later words to compare. Some calls take effect at once and others in the next
 * turn, so the place of a Turn matters.
 */
using System.Runtime.CompilerServices;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class LifeTests
{
    [Fact]
    public void A_component_lives_in_order_and_hears_nothing_while_hidden()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        var item = engine.Add(new Witness(heard)).Object;
        engine.Turn();
        item.Active = false;
        engine.Turn();
        item.Active = true;
        engine.Turn();
        item.Destroy();
        Assert.Null(item.Live());
        engine.Turn();
        // Created and started come once. Showing the object again brings only enabled, and the
        // hidden turn adds no frame.
        Assert.Equal(["created", "enabled", "started", "frame", "disabled", "enabled", "frame", "disabled", "destroyed"], heard);
    }

    /// <summary>A whole screen hangs on each component.</summary>
    [Fact]
    public void Nobody_keeps_what_was_destroyed()
    {
        using var engine = new EngineFixture();
        var gone = Visit(engine);
        GC.Collect();
        Assert.False(gone.IsAlive);
        // The engine must outlive the check, or the object could be gone only because the engine
        // was collected with it.
        GC.KeepAlive(engine);

        // Of its own, or the stack would keep it.
        [MethodImpl(MethodImplOptions.NoInlining)]
        static WeakReference Visit(EngineFixture engine)
        {
            var item = engine.Add(new Witness([])).Object;
            engine.Turn();
            item.Destroy();
            engine.Turn();
            return new WeakReference(item);
        }
    }

    [Fact]
    public void What_is_hidden_from_the_beginning_is_created_when_first_shown()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        var child = new SceneObject("Child", new Witness(heard)) { Active = false };
        engine.Runtime.Scenes.Add(new SceneObject("Parent", child));
        engine.Turn();
        Assert.Empty(heard);
        child.Active = true;
        // Both words come as Active is set, without a turn. Started would need one.
        Assert.Equal(["created", "enabled"], heard);
    }

    [Fact]
    public void One_failing_frame_is_logged_and_the_others_go_on()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness([]) { InFrame = () => throw new InvalidOperationException("broken") });
        engine.Add(new Witness(heard));
        engine.Turn(2);
        Assert.Equal(2, heard.Count(word => word == "frame"));
        // Two turns give two errors, so the failing component is still called after its first
        // failure.
        Assert.Equal(2, engine.Entries.Count(entry => entry.Level == LogLevel.Error));
    }

    [Fact]
    public void Loading_a_scene_removes_all_but_survivors()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness(heard, "old "));
        engine.Add(new Witness([])).Object.SurvivesLoading = true;
        engine.Runtime.Scenes.Register("Next", () => new SceneObject("New", new Witness(heard, "new ")));
        engine.Turn();
        heard.Clear();
        engine.Runtime.Scenes.Load("Next");
        engine.Turn();
        // The old scene is gone before the new one is created, which gets its first frame in the
        // same turn. The survivor writes to another list and shows only in the count of roots.
        Assert.Equal(["old disabled", "old destroyed", "new created", "new enabled", "new started", "new frame"], heard);
        Assert.Equal(2, engine.Runtime.Scenes.Roots.Count);
    }

    [Fact]
    public void A_second_scene_is_built_beside_the_first_and_comes_as_a_whole()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness([]));
        engine.Runtime.Scenes.Register("More", () => new SceneObject("One", new Witness(heard, "one ")), () => new SceneObject("Two", new Witness(heard, "two ")));
        var load = engine.Runtime.Scenes.LoadBeside("More");
        engine.Turn();
        // One builder runs per turn, so after one of two the progress is 0.5. What is built has
        // not joined the scene yet: no callback has come.
        Assert.Equal((0.5f, false, 0), (load.Progress, load.IsDone, heard.Count));
        engine.Turn();
        Assert.Equal((1, true, 3), (load.Progress, load.IsDone, engine.Runtime.Scenes.Roots.Count));
        Assert.Equal(["one created", "one enabled", "two created", "two enabled", "one started", "two started", "one frame", "two frame"], heard);
    }

    [Fact]
    public void Minimised_means_out_of_focus_and_paused_whatever_the_window_system_tells_first()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness(heard));
        engine.Turn();
        heard.Clear();
        // Pause is told before focus here, and focus before pause on the way back. Components
        // still hear blur, left, pause and then resume, focus, back. The first turn adds no frame,
        // as the game is paused.
        engine.Runtime.SetPause(true);
        engine.Runtime.SetFocus(false);
        engine.Turn();
        engine.Runtime.SetFocus(true);
        engine.Runtime.SetPause(false);
        engine.Turn();
        Assert.Equal(["blur", "left", "pause", "resume", "focus", "back", "frame"], heard);
    }

    [Fact]
    public void Beside_another_window_frames_go_on_and_touches_do_not_count()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness(heard));
        engine.Turn();
        heard.Clear();
        engine.Runtime.SetBeside(true);
        // The listener writes to the same list, so a key that got through, even late, would show
        // up as Escape.
        engine.Runtime.Input.KeyPressed += heard.Add;
        engine.Runtime.Input.Key("Escape");
        engine.Turn();
        engine.Runtime.SetBeside(false);
        engine.Turn();
        Assert.Equal(["left", "frame", "back", "frame"], heard);
    }

    [Fact]
    public void Preferences_outlive_the_game_and_damaged_ones_are_set_aside()
    {
        using var engine = new EngineFixture();
        var folder = engine.Runtime.Options.DataFolder;
        engine.Runtime.Preferences.Set("Seen", 1);
        // A second reader finds the value while the runtime still lives, so Set has already
        // written it to disk.
        Assert.Equal(1, new PreferenceFile(folder).GetInt("Seen"));
        var file = Path.Combine(folder, "Preferences.json");
        // Cut off in the middle, this is not valid JSON. Reading it gives preferences without the
        // key and keeps the text under another name.
        File.WriteAllText(file, "{\"Seen\":");
        Assert.False(new PreferenceFile(folder).Has("Seen"));
        Assert.Equal("{\"Seen\":", File.ReadAllText(file + ".damaged"));
    }

    [Fact]
    public void A_log_ends_before_it_fills_the_disk_and_says_so()
    {
        using var engine = new EngineFixture();
        using var log = new LogFile(engine.Runtime.Options.DataFolder, "1", TimeProvider.System);
        Log.Error("The first fault");
        // Twelve lines of 1 MiB are more than the log takes. Of the 11 lines found, one precedes
        // the fault and one closes the log, which leaves eight long ones.
        for (var i = 0; i < 12; i++) Log.Info(new string('x', 1 << 20));
        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(Path.Combine(engine.Runtime.Options.DataFolder, LogFile.Folder))));
        Assert.EndsWith("The first fault", lines[1]);
        Assert.Equal((11, "This log is full. What happened later isn't in it."), (lines.Length, lines[^1]));
    }

    [Fact]
    public void In_the_background_frames_and_game_time_stand_still_but_awaited_work_goes_on()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness(heard));
        engine.Turn();
        engine.Runtime.SetFocus(false);
        var now = Time.Now;
        var done = false;
        // Goes through the context that awaited code returns to, so it has to run although no
        // frames do.
        SynchronizationContext.Current!.Post(_ => done = true, null);
        engine.Turn(5);
        Assert.Equal((true, now), (done, Time.Now));
        // Six turns of 0.1 seconds make 0.6 of real time, while game time stood still for the last
        // five.
        Assert.True(Time.Real > 0.5);
        engine.Runtime.SetFocus(true);
        Assert.Equal(["created", "enabled", "started", "frame", "blur", "left", "focus", "back"], heard);
    }

    [Fact]
    public void A_computer_that_slept_counts_as_a_player_who_was_away()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Add(new Witness(heard));
        engine.Turn(2);
        heard.Clear();
        // The next turn sees an hour pass on the clock, though it is told 0.1 seconds. It plays
        // leaving and coming back before its frame, without a call to SetFocus.
        engine.Sleep(3600);
        engine.Turn();
        Assert.Equal(["blur", "left", "focus", "back", "frame"], heard);
    }

    [Fact]
    public async Task Awaited_steps_come_back_to_the_games_thread()
    {
        // The engine is made and turned on one thread of its own, which becomes the game's thread
        // and is compared with the one the await resumes on.
        var threads = await Task.Factory.StartNew(() =>
        {
            using var engine = new EngineFixture();
            var game = Environment.CurrentManagedThreadId;
            var resumed = 0;
            // Runs up to its await and returns. The code after the await needs turns to come back,
            // so the loop goes on until resumed is set.
            Load();
            while (engine.Runtime.IsBusy || resumed == 0) engine.Turn();
            return (game, resumed);

            async void Load()
            {
                await Background.Run(() => Thread.Sleep(1));
                resumed = Environment.CurrentManagedThreadId;
            }
        }, TestContext.Current.CancellationToken, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        Assert.Equal(threads.game, threads.resumed);
    }

    [Fact]
    public void A_failing_builder_condition_or_key_listener_keeps_nobody_else_from_running()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        SceneObject Broken() => throw new InvalidOperationException("broken");
        engine.Runtime.Scenes.Register("Half", Broken, () => new SceneObject("Whole", new Witness(heard)));
        engine.Runtime.Scenes.Load("Half");
        engine.Turn();
        Assert.Equal("Whole", Assert.Single(engine.Runtime.Scenes.Roots).Name);
        var beside = engine.Runtime.Scenes.LoadBeside("Half");
        engine.Turn(3);
        Assert.True(beside.IsDone);

        static IEnumerator<Wait> Stuck()
        {
            yield return Wait.Until(() => throw new InvalidOperationException("broken"));
        }
        var routine = engine.Add(new Witness(heard)).StartRoutine(Stuck());
        engine.Runtime.Input.KeyPressed += _ => throw new InvalidOperationException("broken");
        engine.Runtime.Input.KeyPressed += heard.Add;
        engine.Runtime.Input.Key("Escape");
        // Cleared after the key, and yet Escape is expected below: listeners hear a key during the
        // next turn, not inside Key.
        heard.Clear();
        engine.Turn();
        Assert.False(routine.IsRunning);
        // Two Whole objects, one from each load, and the newest witness make three frames.
        Assert.Equal(["Escape", "frame", "frame", "frame"], heard.Where(word => word is "Escape" or "frame"));
        // One each for Load, LoadBeside, the wait condition and the key listener.
        Assert.Equal(4, engine.Entries.Count(entry => entry.Message.Contains("broken")));
    }

    [Fact]
    public void Quitting_lets_awaited_work_end()
    {
        using var engine = new EngineFixture();
        var isSaved = false;
        Save();
        // No turn follows Save, so Quit itself has to wait for the work and run the rest of Save.
        engine.Runtime.Quit();
        Assert.True(isSaved);

        async void Save()
        {
            await Background.Run(() => Thread.Sleep(20));
            isSaved = true;
        }
    }
}
