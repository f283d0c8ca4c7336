using System.Globalization;

namespace Brimvale.Bots;

/// <summary>What a player met, minute by minute.</summary>
public sealed class Timeline(Func<DateTime> clock)
{
    private readonly HashSet<string> _known = [];
    private readonly DateTime _start = clock();
    private DateTime _lastPurchase = clock();
    private TimeSpan _away;

    /// <summary>The state of the kingdom at the end of a minute, and what was new in it.</summary>
    public sealed class Row
    {
        public required int Minute { get; init; }

        public List<string> News { get; } = [];

        public double Gold { get; set; }

        /// <summary>Gold a second.</summary>
        public double Income { get; set; }

        /// <summary>Damage a second.</summary>
        public double Army { get; set; }

        public int Purchases { get; set; }

        /// <summary>Seconds of the longest wait for a useful purchase that ended or went on in this minute.</summary>
        public double LongestWait { get; set; }
    }

    public List<Row> Rows { get; } = [];

    /// <summary>Who turned up, when, what he brought, and in how many seconds the kingdom earned as much then without any boost.</summary>
    public List<(double Minute, string Name, Price Gift, double Seconds)> Visits { get; } = [];

    /// <summary>Minutes of play from the beginning to each first time.</summary>
    public Dictionary<string, double> FirstTimes { get; } = [];

    public double Minutes => (clock() - _start - _away).TotalMinutes;

    /// <summary>Time that the player isn't there counts for nothing here.</summary>
    public void Skip(TimeSpan away)
    {
        _away += away;
        _lastPurchase += away;
    }

    /// <summary>What came along from the last kingdom is no news in this one.</summary>
    public void KnowWhatTravels() => _known.UnionWith(News.OfEveryKingdom());

    public void Purchase()
    {
        Now.Purchases++;
        Now.LongestWait = Math.Max(Now.LongestWait, Waited);
        _lastPurchase = clock();
    }

    public void Visit(string name, Price gift) =>
        Visits.Add((Minutes, name, gift, gift.Type == CurrencyType.Gold ? gift.Amount / Math.Max(DataService.data.simlpeIdleCash, 1) : 0));

    public void PrintVisits(TextWriter output)
    {
        foreach (var (minute, name, gift, _) in Visits)
            output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{minute,6:0.0}  {name,-8} {Number(gift.Amount),9} {gift.Type}"));
        output.WriteLine(string.Create(CultureInfo.InvariantCulture, $"visitors add {Visits.Sum(visit => visit.Seconds) / Minutes / 0.6:0} % to the income"));
    }

    public void Look()
    {
        var row = Now;
        foreach (var news in News.All())
        {
            if (!_known.Add(news)) continue;
            row.News.Add(news);
            FirstTimes[news] = Minutes;
        }
        row.Gold = (double)DataService.data.bankBalance;
        row.Income = DataService.data.simlpeIdleCash;
        row.Army = Controls.Battlefield.GetBattlefieldState()?.KnightDPS ?? 0;
        row.LongestWait = Math.Max(row.LongestWait, Waited);
    }

    /// <summary>The longest time without anything new, in minutes, from the beginning to the given minute.</summary>
    public double LongestSilence(double until)
    {
        var times = FirstTimes.Values.Where(time => time < until).Append(until).Order().ToList();
        return times.Zip(times.Prepend(0), (next, last) => next - last).Max();
    }

    private double Waited => (clock() - _lastPurchase).TotalSeconds;

    private Row Now
    {
        get
        {
            while (Rows.Count <= (int)Minutes) Rows.Add(new Row { Minute = Rows.Count });
            return Rows[^1];
        }
    }

    public void Print(TextWriter output)
    {
        output.WriteLine($"{"minute",6} {"gold",9} {"income/s",9} {"army/s",9} {"bought",6} {"wait s",6}  new");
        foreach (var row in Rows)
            output.WriteLine($"{row.Minute,6} {Number(row.Gold),9} {Number(row.Income),9} {Number(row.Army),9} {row.Purchases,6} {row.LongestWait,6:0}  {string.Join(", ", row.News)}");
    }

    public static string Number(double value) => value < 1e5 ? value.ToString("0.#", CultureInfo.InvariantCulture) : value.ToString("0.0e0", CultureInfo.InvariantCulture);
}
