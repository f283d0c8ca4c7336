using System.Diagnostics;
using Brimvale.Engine;
using Xunit;
using static Brimvale.Tests.SessionFixture;

namespace Brimvale.Tests;

public class SaveRescueTests
{
    private static void Run(string program, params string[] arguments)
    {
        using var process = Process.Start(program, arguments);
        process.WaitForExit();
    }

    [Theory]
    [InlineData("")]
    [InlineData("{ \"KingdomId\": 0 }")]
    [InlineData("{ \"KingdomId\": 0, \"Crowns\": 1.5")]
    [InlineData("\0\0\0\0\0\0\0\0\0\0\0\0")]
    [InlineData("ParcelDatas", "ParcelDadas")]
    [InlineData("\"Crowns\": 7", "\"Crowns\": 7", 5_000_000)]
    public void A_damaged_save_is_kept_and_its_newest_copy_goes_on(string damage, string? instead = null, int digits = 0)
    {
        using var game = new SessionFixture().Start();
        game.Save.Crowns = 7;
        Controls.PlayerData.SaveNow();
        // This start keeps a copy.
        game.Start();
        if (instead != null) damage = File.ReadAllText(game[Kingdom(0)]).Replace(damage, instead + new string('0', digits));
        File.WriteAllText(game[Kingdom(0)], damage);

        game.Start();

        Assert.Equal(7, game.Save.Crowns);
        const string kept = "Brimvale-Kingdom-0 2030-01-01 10-00-00.json";
        Assert.Contains(kept, Assert.Single(Notices()));
        Assert.Equal(damage, File.ReadAllText(game[kept]));
        Assert.Equal(7, game.Start().Save.Crowns);
        Assert.Empty(Notices());
    }

    [Fact]
    public void Without_a_readable_copy_the_latest_other_kingdom_goes_on_and_then_a_fresh_one()
    {
        using var game = new SessionFixture();
        game.Put(Kingdom(0), Fresh(0));
        game.Put(Kingdom(1), Fresh(1));
        File.WriteAllText(game[Kingdom(2)], "x");
        // A file of this name can't be the remembered one.
        Preferences.Set("CurrentPlayingKingdom", "../Brimvale-Kingdom-0.json");

        Assert.Equal(1, game.Start().Save.KingdomId);
        Assert.Single(Notices());
        Assert.Equal(Kingdom(1), PlayerPrefsService.CurrentPlayingKingdom);

        // The remembered file is gone with its copies.
        File.Delete(game[Kingdom(1)]);
        Directory.Delete(game["Older"], recursive: true);
        Assert.Equal(0, game.Start().Save.KingdomId);
        File.Delete(game[Kingdom(0)]);
        Directory.Delete(game["Older"], recursive: true);
        Assert.Equal(0, game.Start().Save.KingdomId);
        Assert.Equal(Kingdom(0), PlayerPrefsService.LastPlayedKingdom);
        Assert.Empty(Notices());
    }

    [Fact]
    public void Without_preferences_the_kingdom_that_was_played_last_goes_on()
    {
        using var game = new SessionFixture();
        foreach (var (kingdom, day) in new[] { (0, 3), (1, 1), (4, 2) })
        {
            var save = Fresh(kingdom);
            save.FocusLostTime = GameHost.DefaultStart.UtcDateTime.AddDays(day - 10);
            game.Put(Kingdom(kingdom), save);
        }
        Assert.Equal(0, game.Start().Save.KingdomId);
    }

    [Fact]
    public void Another_kingdoms_file_is_no_save_of_this_one()
    {
        using var game = new SessionFixture().Start();
        game.Save.Crowns = 7;
        Controls.PlayerData.SaveNow();
        game.Start();
        var other = Fresh(3);
        other.PlayerWorldCollection.Add(game.Save.CurrentWorld);
        game.Put(Kingdom(0), other);
        // The copy of the right one takes its place.
        Assert.Equal((0, 7), (game.Start().Save.KingdomId, (int)game.Save.Crowns));

        // Without a copy it goes on under its own name.
        game.Put(Kingdom(0), other);
        Directory.Delete(game["Older"], recursive: true);
        Assert.Equal(3, game.Start().Save.KingdomId);
        Assert.Equal((Kingdom(3), false), (PlayerPrefsService.CurrentPlayingKingdom, File.Exists(game[Kingdom(0)])));
    }

    [Fact]
    public void A_missing_save_comes_back_from_the_copy_that_was_played_for_longest()
    {
        using var game = new SessionFixture().Start();
        foreach (var hours in new[] { 9, 5 })
        {
            game.Save.ActiveGameTime = TimeSpan.FromHours(hours);
            Controls.PlayerData.SaveNow();
            game.Time.Advance(TimeSpan.FromHours(2));
        }
        Controls.PlayerData.SaveNow();
        // Somebody touched the files: the kingdom of nine hours looks the oldest.
        foreach (var file in Directory.GetFiles(game["Older"]))
        {
            var isOldest = RecordJson.Read<DTO.PlayerData>(File.ReadAllText(file)).ActiveGameTime.timeSpan == TimeSpan.FromHours(9);
            File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch.AddHours(isOldest ? 0 : 1));
        }
        File.Delete(game[Kingdom(0)]);

        Assert.Equal(9, game.Start().Save.ActiveGameTime.timeSpan.TotalHours);
        Assert.Contains("missing", Assert.Single(Notices()));
        Assert.True(File.Exists(game[Kingdom(0)]));
    }

    [Fact]
    public void A_damaged_save_in_a_folder_that_can_only_be_read_goes_on_from_its_copy()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows() || Environment.IsPrivilegedProcess, "Here everything can be written.");
        using var game = new SessionFixture().Start();
        game.Save.Crowns = 7;
        Controls.PlayerData.SaveNow();
        game.Start();
        File.WriteAllText(game[Kingdom(0)], "x");
        Run("chmod", "a-w", game.Folder);

        Assert.Equal(7, game.Start().Save.Crowns);
        var notices = Notices();
        Assert.Contains(Kingdom(0), notices[0]);
        Assert.Contains("may not write", notices[1]);

        // As soon as it can be written, the damaged file is kept.
        Run("chmod", "u+w", game.Folder);
        Controls.PlayerData.SaveNow();
        Assert.Equal("x", File.ReadAllText(Assert.Single(Directory.GetFiles(game.Folder, "Brimvale-Kingdom-0 *"))));
    }

    [Fact]
    public void A_pipe_in_place_of_the_save_holds_nobody_up()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "There are no such files.");
        using var game = new SessionFixture().Start();
        Run("mkfifo", game[Kingdom(0)]);
        Assert.Equal(0, game.Start().Save.KingdomId);
        Assert.Single(Notices());
    }

    [Fact]
    public void Leaving_the_window_before_the_save_is_read_is_no_failure()
    {
        using var game = new SessionFixture();
        var boot = new Controls.PlayerData().Boot([]);
        for (var i = 0; i < 4; i++) game.Runtime.SetFocus(i % 2 == 1);
        while (!boot.IsCompleted) game.Runtime.Pump();
        Assert.Empty(Notices());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_save_of_a_newer_version_is_kept_as_it_was()
    {
        using var game = new SessionFixture();
        var save = Fresh(0);
        save.Version = new(99, 0, 0);
        game.Put(Kingdom(0), save);

        game.Start();

        Assert.Single(Notices());
        Assert.Contains("99", File.ReadAllText(game["Brimvale-Kingdom-0 2030-01-01 10-00-00.json"]));
    }

    [Theory]
    // Nothing else is there; a kingdom that has hardly begun; one that is far; one that was played for longer.
    [InlineData(null, 0, 3)]
    [InlineData(0, 0, 3)]
    [InlineData(1, 0, 1)]
    [InlineData(0, 9, 0)]
    public void The_only_save_of_an_old_version_is_adopted_once(int? playing, int hoursInThird, int expected)
    {
        using var game = new SessionFixture();
        var old = Fresh(3);
        old.KingdomId = -1;
        old.ActiveGameTime = TimeSpan.FromHours(5);
        game.Put("Brimvale.json", old);
        if (playing is { } id)
        {
            game.Put(Kingdom(id), Fresh(id));
            PlayerPrefsService.CurrentPlayingKingdom = Kingdom(id);
        }
        if (hoursInThird > 0)
        {
            var third = Fresh(3);
            third.ActiveGameTime = TimeSpan.FromHours(hoursInThird);
            game.Put(Kingdom(3), third);
        }

        game.Start();

        Assert.Equal((expected, expected), (game.Save.KingdomId, game.Save.PrestigeIndex));
        Assert.Equal(Kingdom(expected), PlayerPrefsService.CurrentPlayingKingdom);
        Assert.False(File.Exists(game["Brimvale.json"]));
        Assert.Single(Directory.GetFiles(game.Folder, "Brimvale 2030*.json"));
    }

    [Fact]
    public void A_save_in_the_background_never_replaces_a_newer_one()
    {
        using var game = new SessionFixture();
        var saves = SaveFolder.Current;
        var autosave = saves.NextNumber();
        saves.Write(Kingdom(0), "left the window");
        saves.Write(Kingdom(0), "autosave", autosave);
        saves.Write(Kingdom(1), "another kingdom", autosave);
        Assert.Equal(("left the window", "another kingdom"), (saves.Read(Kingdom(0)), saves.Read(Kingdom(1))));
    }

    [Fact]
    public void A_save_that_cannot_be_written_is_told_once_and_again_when_it_can()
    {
        using var game = new SessionFixture().Start();
        // A folder in the place of the file can't be replaced.
        Directory.CreateDirectory(game[Kingdom(0)]);
        game.Runtime.SetFocus(false);
        game.Runtime.SetFocus(true);
        game.Wait(61);
        Assert.Single(Notices());
        Directory.Delete(game[Kingdom(0)]);
        game.Runtime.SetFocus(false);
        Assert.True(File.Exists(game[Kingdom(0)]));
        Assert.Contains("being saved again", Assert.Single(Notices()));
        Assert.Empty(game.Errors);
    }

    /// <summary>They wait after their end, for the clock may be wrong.</summary>
    [Fact]
    public void Festivals_of_long_ago_make_room_for_the_next()
    {
        using var game = new SessionFixture().Start();
        foreach (var id in new[] { 203001, 203002, 203003, 203004 })
            foreach (var name in new[] { "", " replaced 2030-01-01 10-00-00" })
            {
                var file = game[$"Brimvale-Kingdom-{id}{name}.json"];
                File.WriteAllText(file, "{}");
                File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch.AddDays(id - 203000));
            }
        Assert.True(Controls.PlayerData.MigrationHelper!.EnsureKingdomFile(203005));
        Controls.PlayerData.SaveNow();
        Assert.Equal([0, 203003, 203003, 203004, 203004, 203005], Directory.GetFiles(game.Folder, "Brimvale-Kingdom-*").Select(file => int.Parse(Path.GetFileName(file).Split('-', '.', ' ')[2])).Order());
    }

    [Fact]
    public void Copies_of_different_age_are_kept()
    {
        using var game = new SessionFixture().Start();
        for (var hour = 0; hour <= 30; hour++)
        {
            game.Save.Crowns = hour;
            Controls.PlayerData.SaveNow();
            game.Time.Advance(TimeSpan.FromHours(1));
        }
        var crowns = new SaveFolder(game.Folder, game.Time).ReadOlder(Kingdom(0)).Select(copy => (int)RecordJson.Read<DTO.PlayerData>(copy.Text).Crowns);
        Assert.Equal([29, 23], crowns);
    }
}
