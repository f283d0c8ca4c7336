using Xunit;
using static Brimvale.Tests.OldRecord;
using static Brimvale.Tests.SessionFixture;

namespace Brimvale.Tests;

public class OldSaveFilesTests
{
    private static readonly DateTime left = new(2029, 12, 31, 10, 0, 0, DateTimeKind.Utc);

    private static void PutOldKingdom(string folder)
    {
        Directory.CreateDirectory(Path.Combine(folder, "WorldData"));
        void Put(string file, OldRecord record) => File.WriteAllBytes(Path.Combine(folder, file), OldRecordWriter.Write(record));

        Put("GameData.dat", new("GameData", ("selectedWorldID", 1), ("rated", true)));
        var field = new OldRecord("ParcelData", ("id", 0), ("slotName", "wheat"), ("levelCount", 12), ("credit", 5.5), ("parcelState", Choice("ParcelData+ParcelState", 4)),
            ("ParcelCreated", Date(left)));
        var player = new OldRecord("Brimvale.DTO.PlayerData", ("<ActiveGameTime>k__BackingField", new OldRecord("SerializableTimespan", ("timeSpan", TimeSpan.FromHours(7)))),
            ("<FocusLostTime>k__BackingField", Date(left)));
        Put("WorldData/World1.dat", new("WorldData", ("bankBalance", new OldRecord("BigInteger", ("data", new uint[] { 5, 2, 0, 0 }), ("dataLength", 2))),
            ("collectorCount", 3), ("welcomeBackBonus", null), ("AverageCollectorTime", TimeSpan.FromSeconds(9)), ("turorialState", Choice("WorldData+TurorialState", 20)),
            ("lastSessionDate", left), ("parcel", new[] { field }), ("firstParcelData", field), ("wizardData", new OldRecord("MagusData", ("state", 1))), ("PlayerData", player)));
        var knight = new OldRecord("KnightData", ("state", Choice("KnightData+State", 2)), ("id", 0), ("levelCount", 5), ("knightName", "Sir"),
            ("skills", new[] { new OldRecord("KnightSkill", ("startLevel", 25)) }));
        Put("WorldData/Battle1.dat", new("BattleData", ("battleState", Choice("BattleData+BattleState", 2)), ("knights", new[] { knight }), ("progressPercent", -1f)));
        Put("WorldData/Quests1.dat", new("Quests", ("quests", new[] { new OldRecord("Quest", ("targetValue", 50.0)) }), ("LastQuestItem", 1)));
        Put("GameSettings.dat", new("GameSettingData", ("quality", 2), ("IsMusicMute", true)));
        // Written again since, in today's form.
        File.WriteAllText(Path.Combine(folder, "Weapons.dat"), """{ "orkCount": 3 }""");
    }

    [Fact]
    public void The_old_kingdom_goes_on()
    {
        using var game = new SessionFixture();
        PutOldKingdom(game.Folder);
        GameSettings.Init();
        Assert.Equal((2, true), (GameSettings.data.quality, GameSettings.data.IsMusicMute));

        game.Start();

        Assert.True(game.Errors.Count == 0, string.Join("\n", game.Errors));
        var (save, world) = (game.Save, game.Save.CurrentWorld);
        Assert.Equal((0, true, true, 2), (save.KingdomId, save.IsSingleFileVersion, save.GameData.rated, save.GameSettingsData.quality));
        Assert.Equal((TimeSpan.FromHours(7), left), (save.ActiveGameTime.timeSpan, save.FocusLostTime!.dateTime));
        Assert.Equal((2L << 32) + 5, world.bankBalance);
        Assert.Equal((3, TimeSpan.FromSeconds(9), WorldData.TurorialState.finished), (world.collectorCount, world.AverageCollectorTime, world.turorialState));
        var field = Assert.Single(world.ParcelDataCollection.ParcelDatas);
        Assert.Equal(("wheat", 12, 5.5, DTO.ParcelData.ParcelState.active), (field.slotName, field.levelCount, field.credit, field.parcelState));
        Assert.Equal(("Sir", 25, 3), (world.Battlefield.knights![0].knightName, world.Battlefield.knights[0].skills[0].startLevel, world.Battlefield.Weapon!.orkCount));
        Assert.Equal(50, Assert.Single(world.QuestDataCollection.quests!).targetValue);
        Assert.Single(world.MagusDataCollection.MagusDatas);

        // The old files are never read again.
        File.Delete(game["WorldData/World1.dat"]);
        Assert.Equal(7, game.Start().Save.ActiveGameTime.timeSpan.TotalHours);
    }

    [Theory]
    [InlineData("WorldData/Battle1.dat", null)]
    [InlineData("WorldData/Quests1.dat", "WorldData/Battle1.dat")]
    [InlineData("GameData.dat", "cut")]
    public void What_is_missing_or_damaged_leaves_the_loaded_save_alone(string file, string? instead)
    {
        using var game = new SessionFixture();
        PutOldKingdom(game.Folder);
        if (instead == null) File.Delete(game[file]);
        else if (instead == "cut") File.WriteAllBytes(game[file], File.ReadAllBytes(game[file])[..60]);
        else File.Copy(game[instead], game[file], overwrite: true);
        var save = Fresh(2);
        save.IsSingleFileVersion = false;
        game.Put(Kingdom(2), save);

        Assert.Equal(2, game.Start().Save.KingdomId);
        Assert.Contains("Old kingdom 2030", Assert.Single(Notices()));
        Assert.Single(game.Errors);
        Assert.Equal(2, game.Start().Save.KingdomId);
        Assert.Empty(Notices());
    }

    /// <summary><c>DAMAGES=6000 dotnet test</c> for the long version.</summary>
    [Fact]
    public void One_changed_byte_never_locks_the_player_out()
    {
        var damages = int.Parse(Environment.GetEnvironmentVariable("DAMAGES") ?? "20");
        Parallel.For(0, damages, new ParallelOptions { MaxDegreeOfParallelism = 4 }, seed =>
        {
            var folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
            PutOldKingdom(folder);
            File.WriteAllText(Path.Combine(folder, "Preferences.json"), """{ "AcceptPrivacy": "1" }""");
            var random = new Random(seed);
            var file = random.GetItems(Directory.GetFiles(folder, "*.dat", SearchOption.AllDirectories), 1)[0];
            var bytes = File.ReadAllBytes(file);
            bytes[random.Next(bytes.Length)] = (byte)random.Next(256);
            File.WriteAllBytes(file, bytes);
            GameHost.Play(game =>
            {
                game.Expect("The old save can't be taken over");
                game.Expect("The kingdom can't be opened");
                game.WaitUntil(() => UI.HasLoadedCompletely, $"the game is open, seed {seed}");
                game.Wait(3);
            }, new HostOptions { DataFolder = folder, Seed = 1 });
            Directory.Delete(folder, recursive: true);
        });
    }
}
