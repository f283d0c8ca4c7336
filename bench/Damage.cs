/*
 * Plays one kingdom to get a whole save, derives damaged texts from it in three ways, and counts
 * how the game ends on each. Run makes the damages, and Try spreads them over several threads.
 * Start gives each a folder of its own, with the whole save in "Older", and judges the kingdom
 * that opens by marks which PlayKingdom left in it.
 */
using System.Text;
using System.Text.Json.Nodes;

namespace Brimvale.Bench;

/// <summary>
/// Starts the game on damaged saves beside which a whole copy lies: cut, with flipped bits, and with hostile values for every member. Each
/// must open, at once or after one start that tells the player, and keep what was played.
/// </summary>
internal static class Damage
{
    /// <summary>
    /// Only a crash leads to another start. It uses the same folder, so it meets whatever the start
    /// before left there.
    /// </summary>
    private const int MostStarts = 3;
    private const int Crowns = 12345;

    private static readonly TimeSpan patience = TimeSpan.FromMinutes(1);

    /// <summary>
    /// Spoil parses each of these as JSON, so "\"x\"" becomes a string and "{}" an empty record;
    /// null stands for JSON's own null.
    /// </summary>
    private static readonly string?[] hostile = [null, "-1", "0", "2000000000", "1e308", "\"NaN\"", "\"x\"", "true", "[]", "{}", new('9', 9000)];

    private static readonly string save = PlayerPrefsService.WorldIdToFile(0);

    private enum End
    {
        Opened,
        Crashed,
        Hung,
        LostProgress,
    }

    public static void Run(int count, int seed)
    {
        var whole = PlayKingdom();
        var random = new Random(seed);
        var members = Members(JsonNode.Parse(whole)!).Count();
        // Pairs each member's index with each of the 11 values. The shuffle makes the first count
        // pairs a sample from the whole save, and the seed makes it repeatable.
        var values = (from member in Enumerable.Range(0, members) from value in hostile select (member, value)).ToArray();
        random.Shuffle(values);
        Try("hostile values", values.Take(count).Select(item => Spoil(whole, item.member, item.value)), whole);
        // Next stays below the length, so each cut loses at least one character and may leave
        // nothing at all.
        Try("cut", Enumerable.Range(0, count).Select(_ => (Text: whole[..random.Next(whole.Length)], Name: "")), whole);
        Try("flipped bits", Enumerable.Range(0, count).Select(_ => (Flip(whole, random), "")), whole);
    }

    /// <summary>A kingdom in which there is a lot to damage.</summary>
    private static string PlayKingdom()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        GameHost.Play(host =>
        {
            BusyKingdom.Enter(host);
            // An amount that Start can recognise, to tell this kingdom from a new one.
            GameDataService.PlayerData.Crowns = Crowns;
            host.Away(10);
            host.Runtime.Quit();
        }, new HostOptions { DataFolder = folder, Seed = 1 });
        var text = File.ReadAllText(Path.Combine(folder, save));
        Directory.Delete(folder, recursive: true);
        return text;
    }

    private static void Try(string kind, IEnumerable<(string Text, string Name)> damages, string whole)
    {
        // Only a spoilt member with "Parcel" in its path or name may cost fields. Cut and flipped
        // saves have no name, so they must bring their fields back.
        var results = damages.AsParallel().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2))
            .Select(damage => (damage.Name, Result: Start(damage.Text, whole, mayLackFields: damage.Name.Contains("Parcel")))).ToList();
        Report.Line(kind, results.Count, "saves", "0");
        foreach (var end in Enum.GetValues<End>()) Report.Line($"  {end}", results.Count(item => item.Result.End == end), "", "0");
        foreach (var (name, result) in results.Where(item => item.Result.Trouble.Length > 0).DistinctBy(item => item.Result.Trouble)) Console.WriteLine($"    {name} {result.Trouble}");
    }

    private static (End End, string Trouble) Start(string text, string whole, bool mayLackFields)
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "Older"));
        File.WriteAllText(Path.Combine(folder, save), text);
        File.WriteAllText(Path.Combine(folder, "Older", Path.ChangeExtension(save, "start.json")), whole);
        File.WriteAllText(Path.Combine(folder, "Preferences.json"), $$"""{ "AcceptPrivacy": "1", "CurrentPlayingKingdom": "{{save}}" }""");
        // Crashed is assumed until a kingdom has been judged, so both an exception and the failure
        // screen leave it standing and let the loop start the game again.
        var (end, trouble) = (End.Crashed, "");
        for (var start = 0; start < MostStarts && end == End.Crashed; start++)
        {
            var play = Task.Run(() => GameHost.Play(host =>
            {
                host.Expect("can't be opened");
                host.WaitUntil(() => UI.HasLoadedCompletely || host.Runtime.Scenes.Roots.Any(root => root.Name == "StartFailure"), "the game is open");
                if (!UI.HasLoadedCompletely) return;
                var player = GameDataService.PlayerData;
                // Either mark is enough, for the damage may have hit the other: with crowns spoilt
                // to 0, more than five seconds of play still prove the kingdom.
                var isWhole = player.Crowns == Crowns || player.ActiveGameTime.timeSpan > TimeSpan.FromSeconds(5);
                isWhole &= mayLackFields || player.CurrentWorld.ParcelDataCollection.ParcelDatas.Count > 10;
                end = isWhole ? End.Opened : End.LostProgress;
                if (!isWhole) trouble = $"{player.Crowns} crowns, {player.CurrentWorld.ParcelDataCollection.ParcelDatas.Count} fields";
                host.Wait(5);
                host.Runtime.Quit();
            }, new HostOptions { DataFolder = folder, Seed = 1 }));
            try
            {
                // Wait gives up waiting but doesn't stop the game, which may still be using its
                // folder; so this returns without deleting it.
                if (!play.Wait(patience)) return (End.Hung, "");
            }
            catch (AggregateException failure)
            {
                // Kept even if a later start opens the kingdom, so Try prints it for saves that
                // count as Opened, too.
                trouble = string.Join(' ', failure.InnerException!.Message.Split('\n').Take(4));
            }
        }
        Directory.Delete(folder, recursive: true);
        return (end, trouble);
    }

    private static string Flip(string whole, Random random)
    {
        var bytes = Encoding.UTF8.GetBytes(whole);
        // Flips one to three bits: 1 << 5, for instance, turns "A" (65) into "a" (97).
        for (var bits = random.Next(1, 4); bits > 0; bits--) bytes[random.Next(bytes.Length)] ^= (byte)(1 << random.Next(8));
        // Bytes that are no longer valid UTF-8 become replacement characters here, so one flipped
        // bit can change more than one byte of the file.
        return Encoding.UTF8.GetString(bytes);
    }

    private static (string Text, string Name) Spoil(string whole, int member, string? value)
    {
        var node = JsonNode.Parse(whole)!;
        // The index holds because a fresh parse of the same text lists its members in the same
        // order as in Run. ElementAt has finished with the records before one is changed, which an
        // enumeration still under way wouldn't survive.
        var (record, name) = Members(node).ElementAt(member);
        record[name] = value == null ? null : JsonNode.Parse(value);
        return (node.ToJsonString(), $"{record.GetPath()}.{name} = {(value?.Length > 20 ? "9999…" : value ?? "null")}:");
    }

    /// <summary>Of each list the first row stands for all.</summary>
    private static IEnumerable<(JsonObject Record, string Name)> Members(JsonNode? node) => node switch
    {
        JsonObject record => record.Select(member => (record, member.Key)).Concat(record.SelectMany(member => Members(member.Value))),
        JsonArray { Count: > 0 } rows => Members(rows[0]),
        _ => [],
    };
}
