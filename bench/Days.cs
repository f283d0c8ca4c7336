using System.Diagnostics;
using System.Globalization;
using Brimvale.Bots;

namespace Brimvale.Bench;

/// <summary>Lets the bot play: the first hour at a stretch, then five minutes at a time, eight times a day for a week.</summary>
internal static class Days
{
    private const int Count = 7;
    private const int VisitsPerDay = 8;

    private static readonly TimeSpan Visit = TimeSpan.FromMinutes(5);
    private static readonly TimeSpan Pause = TimeSpan.FromHours(2);
    private static readonly TimeSpan Night = TimeSpan.FromHours(9);

    public static void Run(bool onlyFirstHour, int seed)
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bot-").FullName;
        GameHost.Play(game => Play(game, onlyFirstHour), new HostOptions { DataFolder = folder, Seed = seed });
        Directory.Delete(folder, recursive: true);
    }

    public static void Obey(int seed)
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-bot-").FullName;
        GameHost.Play(game =>
        {
            var bot = Bot.Obedient(game);
            bot.Enter();
            bot.Play(TimeSpan.FromHours(1));
            var hour = bot.Timeline;
            hour.Print(Console.Out);
            hour.PrintVisits(Console.Out);
            Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
                $"second field after {hour.FirstTimes.GetValueOrDefault("field 2 open"):0.0} min, third after {hour.FirstTimes.GetValueOrDefault("field 3 open"):0.0} min, longest wait {hour.Rows.Max(row => row.LongestWait):0} s"));
        }, new HostOptions { DataFolder = folder, Seed = seed });
        Directory.Delete(folder, recursive: true);
    }

    private static void Play(GameHost game, bool onlyFirstHour)
    {
        var bot = Bot.Greedy(game);
        PlayFirstHour(bot);
        game.CheckErrors();
        if (onlyFirstHour) return;
        Console.WriteLine($"\n{"day",6} {"visit",6} {"gold",9} {"income/s",9} {"army/s",9}  new");
        for (var day = 1; day <= Count; day++)
        {
            for (var number = 1; number <= VisitsPerDay; number++)
            {
                bot.Leave(number == 1 ? Night : Pause);
                var news = bot.Timeline.FirstTimes.Count;
                bot.Play(Visit);
                var end = bot.Timeline.Rows[^1];
                Console.WriteLine($"{day,6} {number,6} {Timeline.Number(end.Gold),9} {Timeline.Number(end.Income),9} {Timeline.Number(end.Army),9}  "
                    + string.Join(", ", bot.Timeline.FirstTimes.Keys.Skip(news)));
            }
        }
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

            second field open       {hour.FirstTimes.GetValueOrDefault("field 2 open"):0.0} min
            longest without news    {60 * hour.LongestSilence(10):0} s in the first ten minutes
            longest wait to buy     {hour.Rows.Max(row => row.LongestWait):0} s
            played in               {watch.Elapsed.TotalSeconds:0.0} s
            """));
    }
}
