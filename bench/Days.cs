using System.Diagnostics;
using System.Globalization;
using Brimvale.Bots;

namespace Brimvale.Bench;

/// <summary>
/// Lets the bot play: in each kingdom the first hour at a stretch, then five minutes at a time, eight times a day, until he has the key to
/// the next one or has seen the happy end. In each visit he closes the game once, at any moment, and comes back soon; before every other
/// one it was closed, too. The run fails when anything of his is missing then.
/// </summary>
internal static class Days
{
    private const int MostDays = 20;
    private const int VisitsPerDay = 8;

    private static readonly TimeSpan visit = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan pause = TimeSpan.FromHours(2);
    private static readonly TimeSpan longestBreak = TimeSpan.FromMinutes(10);
    private static readonly TimeSpan night = TimeSpan.FromHours(9);

    private static bool HasWon =>
        PrestigeService.IsLastWorld() ? DataService.data.hasSeenOutro : PrestigeService.HasKeyForNextPrestige();

    public static void Run(Func<GameHost, Bot> player, bool onlyFirstHour, int seed) =>
        GameHost.Play(game => Play(game, player, onlyFirstHour, new Random(seed)), new HostOptions { Seed = seed });

    private static void Play(GameHost game, Func<GameHost, Bot> player, bool onlyFirstHour, Random moments)
    {
        var bot = player(game);
        PlayFirstHour(bot);
        game.CheckErrors();
        if (onlyFirstHour) return;
        var table = new List<string> { $"{"kingdom",-12} {"won on day",10} {"news, 10 min",14} {"fields, 1 h",11} {"income, 1 h",11} {"longest wait",12} {"fields then",11}" };
        while (true)
        {
            var (name, hour, fields) = (PrestigeService.GetCurrent().Name, bot.Timeline.Rows.Take(60).ToList(), ParcelService.GetParcelAmount());
            var day = PlayUntilKey(bot, moments);
            var days = day <= MostDays ? $"{day}" : "never";
            table.Add($"{name,-12} {days,10} {hour.Take(10).Count(row => row.News.Count > 0),14} {fields,11} {Timeline.Number(hour[^1].Income),11} {hour.Max(row => row.LongestWait),10:0} s {ParcelService.GetParcelAmount(),11}");
            if (day > MostDays || PrestigeService.IsLastWorld()) break;
            // Nobody tells him to but the game.
            var home = GameDataService.PlayerData.KingdomId;
            if (!bot.Play(visit, () => GameDataService.PlayerData.KingdomId != home))
            {
                table.Add("He stays: nothing has led him on.");
                break;
            }
            bot = player(game);
            bot.Timeline.KnowWhatTravels();
            PlayFirstHour(bot);
            game.CheckErrors();
        }
        Console.WriteLine();
        table.ForEach(Console.WriteLine);
    }

    /// <summary>The day on which the next key is won, the first hour's being the first; in the last kingdom that of the happy end.</summary>
    private static int PlayUntilKey(Bot bot, Random moments)
    {
        Console.WriteLine($"\n{"day",6} {"visit",6} {"gold",9} {"income/s",9} {"army/s",9}  new");
        for (var day = 2; day <= MostDays; day++)
        {
            for (var number = 1; number <= VisitsPerDay; number++)
            {
                var away = number == 1 ? night : pause;
                if (moments.Next(2) == 0) bot.Restart(away);
                else bot.Leave(away);
                var news = bot.Timeline.FirstTimes.Count;
                var before = moments.NextDouble() * visit;
                var hasWon = bot.PlayAndRestart(before, moments.NextDouble() * longestBreak, () => HasWon) || bot.Play(visit - before, () => HasWon);
                var end = bot.Timeline.Rows[^1];
                Console.WriteLine($"{day,6} {number,6} {Timeline.Number(end.Gold),9} {Timeline.Number(end.Income),9} {Timeline.Number(end.Army),9}  "
                    + string.Join(", ", bot.Timeline.FirstTimes.Keys.Skip(news)));
                if (hasWon) return day;
            }
        }
        return MostDays + 1;
    }

    private static void PlayFirstHour(Bot bot)
    {
        var watch = Stopwatch.StartNew();
        bot.Enter();
        bot.Play(TimeSpan.FromHours(1));
        var hour = bot.Timeline;
        hour.Print(Console.Out);
        hour.PrintVisits(Console.Out);
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"""

            longest without news    {60 * hour.LongestSilence(10):0} s in the first ten minutes
            played in               {watch.Elapsed.TotalSeconds:0.0} s
            second field after {hour.FirstTimes.GetValueOrDefault("field 2 open"):0.0} min, third after {hour.FirstTimes.GetValueOrDefault("field 3 open"):0.0} min, longest wait {hour.Rows.Max(row => row.LongestWait):0} s
            """));
    }
}
