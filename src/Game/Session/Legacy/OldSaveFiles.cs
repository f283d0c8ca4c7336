using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Brimvale;

/// <summary>The six files in which the first versions kept the only kingdom, and the save that follows from them.</summary>
public sealed class OldSaveFiles(string folder)
{
    private static readonly (string Name, string File, string Class)[] files =
    [
        ("data", "GameData.dat", "GameData"),
        ("wdata", "WorldData/World1.dat", "WorldData"),
        ("bdata", "WorldData/Battle1.dat", "BattleData"),
        ("qdata", "WorldData/Quests1.dat", "Quests"),
        ("sdata", GameSettings.FileName, "GameSettingData"),
        ("wedata", "Weapons.dat", "WeaponData"),
    ];

    // What the old world keeps for all kingdoms.
    private static readonly string[] shared =
    [
        "AbholerInfoCollection", "ActiveGameTime", "FocusLostTime", "IdleGameTime", "ManagerInfoCollection", "ParcelConstructionCollection",
        "ParcelInfoCollection", "StartGameTime", "BoosterPlayerDataCollection", "LocalPushPlayerDataCollection", "HelpToolTipsPlayerDataCollection",
    ];

    public bool Exist => File.Exists(PathOf(files[0].File));

    /// <summary>The old kingdom as a save of today; nothing when a file is missing or damaged.</summary>
    public PlayerData? Import(IGameDTO content)
    {
        try
        {
            var records = files.TakeWhile(item => File.Exists(PathOf(item.File))).Select(item => OldRecords.Read(SafeFile.Read(PathOf(item.File)), item.Class)).ToArray();
            if (records.Length == files.Length) return Convert(records, content);
            var texts = files.Select((item, i) => $"{item.Name} == null{i >= records.Length}");
            Log.Error("Spielstandmigration nicht möglich, " + string.Concat(texts));
        }
        catch (Exception damage)
        {
            Log.Error($"The old save can't be taken over: {damage.Message}", damage);
        }
        return null;
    }

    /// <summary>Moves the files into a folder of their own, which is returned; nothing when they have to stay. The settings are still in use.</summary>
    public string? SetAside(DateTimeOffset now)
    {
        var place = $"Old kingdom {now.ToString("yyyy-MM-dd HH-mm-ss", CultureInfo.InvariantCulture)}";
        try
        {
            foreach (var (_, file, _) in files)
            {
                if (file == GameSettings.FileName || !File.Exists(PathOf(file))) continue;
                var kept = Path.Combine(folder, place, file);
                Directory.CreateDirectory(Path.GetDirectoryName(kept)!);
                File.Move(PathOf(file), kept);
            }
            return place;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The old kingdom can't be set aside: {failure.Message}");
            return null;
        }
    }

    private string PathOf(string file) => Path.Combine(folder, file);

    private static PlayerData Convert(JsonObject[] records, IGameDTO content)
    {
        var (game, world, battle, quests, settings, weapon) = (records[0], records[1], records[2], records[3], records[4], records[5]);
        var old = Take(world, "PlayerData") as JsonObject ?? throw new InvalidDataException("The old world has no player.");
        var fields = Take(world, "parcel");
        var firstField = Take(world, "firstParcelData");
        foreach (var fighter in new[] { "druidData", "wizardData" }) world.Remove(fighter);

        var save = ToNode(content.TemplatePlayerData.ToDTO());
        Merge(save["GameData"]!.AsObject(), game);
        Merge(save["GameSettingsData"]!.AsObject(), settings);
        foreach (var name in shared)
            if (Take(old, name) is { } value) save[name] = value;
        save["IsSingleFileVersion"] = true;

        var kingdom = ToNode(content.TemplateWorld.ToDTO());
        Merge(kingdom, world);
        battle["Weapon"] = weapon;
        kingdom["Battlefield"] = battle;
        kingdom["QuestDataCollection"] = quests;
        kingdom["ParcelDataCollection"]!["ParcelDatas"] = fields ?? new JsonArray();
        kingdom["firstParcelData"] = firstField;
        save["PlayerWorldCollection"]!["PlayerWorldDatas"] = new JsonArray(kingdom);

        var player = save.Deserialize<PlayerData>(RecordJson.Options)!;
        return RecordNumbers.AreSound(player) ? player : throw new InvalidDataException("A number is none.");
    }

    private static JsonObject ToNode<T>(T record) => JsonSerializer.SerializeToNode(record, RecordJson.Options)!.AsObject();

    private static JsonNode? Take(JsonObject record, string name) => record.Remove(name, out var value) ? value : null;

    private static void Merge(JsonObject record, JsonObject old)
    {
        foreach (var (name, _) in old.ToArray())
            if (Take(old, name) is { } value) record[name] = value;
    }
}
