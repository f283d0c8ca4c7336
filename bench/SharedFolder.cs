/*
 * Plays many seeded weeks and counts what gets lost in them. Run starts the weeks in parallel, and
 * each has a temporary place of its own with a folder per computer and a shared one beside them. A
 * visit may begin with harm, then runs the game for a while, undoes the harm that ends by itself
 * and compares the disk with the shared folder. From visit to visit the week remembers the
 * furthest kingdom and the most crowns found on a disk, and at its end it holds the computers
 * against them.
 */
using Brimvale.DTO;

namespace Brimvale.Bench;

/// <summary>
/// Three computers of one player play in wild order on one folder, where files are half copied or damaged, disks are full, drives unplugged and
/// clocks apart. In the end each must have the furthest kingdom that any of them ever saved, also one whose disk was lost.
/// </summary>
internal static class SharedFolder
{
    /// <summary>
    /// The wild visits of a week. Seven calm ones follow, so a week that runs through counts 27
    /// sessions.
    /// </summary>
    private const int Sessions = 20;
    private const string Kingdom = "Brimvale-CloudSave.txt";

    private static readonly string[] computers = ["desk", "laptop", "tablet"];
    private static readonly DateTimeOffset festival = new(2030, 1, 16, 12, 0, 0, TimeSpan.Zero);

    public static void Run(int count, int seed)
    {
        // Seeds count up from the first: 50 weeks from seed 1 are the seeds 1 to 50. Parallel
        // weeks may come back in another order, which is why a loss is printed with its seed.
        var weeks = Enumerable.Range(seed, count).AsParallel().WithDegreeOfParallelism(Math.Max(1, Environment.ProcessorCount / 2)).Select(number => new Week(number).Play()).ToList();
        Report.Line("sessions", weeks.Sum(week => week.Sessions), "", "0");
        Report.Line("choices between two kingdoms", weeks.Sum(week => week.Choices), "", "0");
        Report.Line("kingdoms", weeks.Count * computers.Length, "", "0");
        Report.Line("  lost", weeks.Sum(week => week.Lost.Count), "", "0");
        foreach (var week in weeks.Where(week => week.Lost.Count > 0)) Console.WriteLine($"    seed {week.Seed}: {string.Join("; ", week.Lost)}");
    }

    private readonly record struct Progress(int Journey, int Kingdom, TimeSpan Played) : IComparable<Progress>
    {
        /// <summary>
        /// A festival's game counts as kingdom -1, so within the same journey it ranks behind
        /// kingdom 0.
        /// </summary>
        public static Progress Of(PlayerData save) => new(save.Journeys, save.IsEventGameFile ? -1 : save.KingdomId, save.ActiveGameTime);

        /// <summary>
        /// The journey decides first, then the kingdom, then the time played: 2.0 after one hour is
        /// further than 1.4 after fifty.
        /// </summary>
        public int CompareTo(Progress other) => (Journey, Kingdom, Played).CompareTo((other.Journey, other.Kingdom, other.Played));

        public override string ToString() => $"kingdom {Journey}.{Kingdom} after {Played:hh\\:mm\\:ss}";
    }

    private sealed class Week(int seed)
    {
        private readonly string _place = Directory.CreateTempSubdirectory("brimvale-bench-").FullName;
        private readonly Random _random = new(seed);
        /// <summary>
        /// How far each computer's clock is ahead of the true time in _now, negative where it is
        /// behind.
        /// </summary>
        private readonly Dictionary<string, TimeSpan> _clocks = [];
        /// <summary>
        /// Crowns won, by the festival's name. Those that a power failure took away again stay in
        /// it, so the sum is an upper limit and not what a computer must have.
        /// </summary>
        private readonly Dictionary<string, int> _won = [];
        private readonly List<string> _story = [];
        private DateTimeOffset _now = festival;
        /// <summary>
        /// Taken from the disks after each visit, not from the running game: what was never saved
        /// isn't demanded later.
        /// </summary>
        private Progress _furthest;
        private int _crowns;
        /// <summary>
        /// The kingdom's file in the shared folder was damaged or deleted, and no readable one has
        /// been found there since. Until then a visit isn't blamed for what it leaves there.
        /// </summary>
        private bool _isSpoilt;
        /// <summary>
        /// Undoes harm that ends by itself, null when there is none. It is set to null after the
        /// call so that it runs once, and Visit also reads from it whether the trouble still lasts.
        /// </summary>
        private Action? _mend;

        public int Seed => seed;

        public int Sessions { get; private set; }

        public int Choices { get; private set; }

        public List<string> Lost { get; } = [];

        private string Shared => Path.Combine(_place, "shared");

        /// <summary>
        /// The calm visits go round twice: in the first round each computer hands over what it has,
        /// in the second the earlier ones get what the later ones brought.
        /// </summary>
        public Week Play()
        {
            Directory.CreateDirectory(Shared);
            // One clock in four is wrong by up to 400 hours, the others by up to three. The upper
            // bound of Next is excluded, so the most ahead are 399 and 2.
            foreach (var computer in computers) _clocks[computer] = TimeSpan.FromHours(_random.Next(4) == 0 ? _random.Next(-400, 400) : _random.Next(-3, 3));
            try
            {
                for (var i = 0; i < SharedFolder.Sessions; i++) Visit(computers[_random.Next(computers.Length)], isWild: true);
                // Kept before the calm visits, since these play on and raise _furthest beyond what
                // the other computers can have seen.
                var furthest = _furthest;
                // All is well again, and the player sits down at each once more. Then he has a new disk.
                foreach (var computer in (string[])[.. computers, .. computers]) Visit(computer, isWild: false);
                // With its own files gone, this computer can get the kingdom back only through the
                // shared folder.
                Directory.Delete(Path.Combine(_place, computers[0]), recursive: true);
                Visit(computers[0], isWild: false);
                foreach (var computer in computers)
                {
                    if (Home(computer) is var home && home.CompareTo(furthest) < 0) Lost.Add($"{computer} has {home} instead of {furthest}");
                    if (Crowns(computer) is var crowns && crowns < _crowns) Lost.Add($"{computer} has {crowns} crowns of festivals instead of {_crowns}");
                    // The other direction: more crowns than were won means that a festival was
                    // counted twice. The variable comes from the condition above, which assigns it
                    // whichever way it turns out.
                    if (crowns > _won.Values.Sum()) Lost.Add($"{computer} has {crowns} crowns of festivals, and only {_won.Values.Sum()} were won");
                }
            }
            catch (Exception failure)
            {
                // A visit that throws ends the week and counts as a loss. The first four lines of
                // the message are joined, so that it stays on one line in the report.
                Lost.Add(failure.Message.Split('\n') is var lines ? string.Join(' ', lines.Take(4)) : "");
            }
            // After a loss the story goes to the system's temporary folder, for seed 7 as
            // folder-7.txt, and the week's own folders stay for a look. Otherwise they are
            // removed.
            if (Lost.Count > 0) File.WriteAllLines(Path.Combine(Path.GetTempPath(), $"folder-{seed}.txt"), _story);
            else Directory.Delete(_place, recursive: true);
            return this;
        }

        private void Visit(string computer, bool isWild)
        {
            Sessions++;
            // True time, which the computers' clocks don't change. Calm visits start 70 minutes
            // after the last one ended, longer than the hour that a damaged file may take.
            _now += TimeSpan.FromMinutes(isWild ? _random.Next(1, 300) : 70);
            // Comes before the computer's folder is made, so a full disk can't happen on its first
            // visit.
            var mishap = isWild ? Harm(computer) : "";
            _story.Add($"{_now:MM-dd HH:mm} {computer} {mishap}");
            var folder = Path.Combine(_place, computer);
            Directory.CreateDirectory(folder);
            // Missing on a first visit and on the new disk. An existing file is left as it is.
            if (!File.Exists(Path.Combine(folder, "Preferences.json"))) File.WriteAllText(Path.Combine(folder, "Preferences.json"), """{ "AcceptPrivacy": "1", "HasSeenIntro": "1" }""");
            var isSent = false;
            GameHost.Play(game =>
            {
                game.Step = 0.1f;
                game.WaitUntil(() => UI.HasLoadedCompletely, "the game is open");
                Tutorial.SetTutorialState(WorldData.TurorialState.NextTargetPurchased);
                if (!Account.Current.IsAuthenticated) Account.Current.SignIn("Robin", 1, Shared);
                Reign(game, 0.2);
                for (var acts = isWild ? _random.Next(1, 4) : 1; acts > 0; acts--)
                {
                    if (isWild) Act(game);
                    Reign(game, isWild ? _random.NextDouble() * 4 : 2.5);
                    // The harm outlasts the last act. With one act it lasts for the whole visit,
                    // with two or three it ends after the first and the game can recover while it
                    // runs.
                    if (acts == 1) continue;
                    _mend?.Invoke();
                    _mend = null;
                }
                // The last checks compare regular kingdoms, so a calm visit doesn't end in a
                // festival but goes home and stays long enough to save there.
                if (!isWild && EventService.IsPlayingEvent)
                {
                    Travel(game, () => PrestigeService.EnterPrestige(PrestigeService.GetHome().WorldId));
                    Reign(game, 2.5);
                }
                // Sometimes the power fails.
                var isQuit = !isWild || _random.Next(4) > 0;
                // Asked before Quit, while the game still runs. Only if it quits properly, without
                // lasting harm, reports Saved and waits for no answer must the shared folder hold
                // this kingdom afterwards.
                isSent = isQuit && _mend == null && Account.Current.State == FolderState.Saved && !UI.IsAnyPopupOpen;
                if (isQuit) game.Runtime.Quit();
                _story.Add($"    has {Progress.Of(GameDataService.PlayerData)}{(EventService.IsPlayingEvent ? " in the festival" : "")}, {Account.Current.State}");
                // Takes the computer's error off again: with a clock five hours ahead, 20:30 in
                // the game is 15:30 in truth.
                _now = game.Time.GetUtcNow() - _clocks[computer];
            }, new HostOptions { DataFolder = folder, Seed = _random.Next(), Clock = _now + _clocks[computer] });
            // Before the disk is read, and also after a power failure, so that no harm reaches
            // into the next visit.
            _mend?.Invoke();
            _mend = null;
            var saved = Home(computer);
            if (saved.CompareTo(_furthest) > 0) _furthest = saved;
            _crowns = Math.Max(_crowns, Crowns(computer));
            // This computer may never be seen again.
            if (!isSent) return;
            // The default value stands for no readable save. Unless the file is known to be
            // spoilt, that ranks behind the saved kingdom and is a loss.
            var sent = ReadFolder();
            // What was taken away or damaged may be on its way for an hour.
            _isSpoilt &= sent == default;
            if (_isSpoilt || sent.CompareTo(saved) >= 0) return;
            Lost.Add($"{_now:MM-dd HH:mm} {computer} leaves {sent} in the folder instead of {saved}");
            _story.Add("    " + Lost[^1]);
        }

        /// <summary>
        /// One of six throws, where a case whose condition fails passes on to the next. In a
        /// festival 0 leads home; outside, 0 and 1 lead into an active one. 2 goes on to the next
        /// kingdom, or from the last to the first. The rest stay.
        /// </summary>
        private void Act(GameHost game)
        {
            var next = PrestigeService.GetNext();
            switch (_random.Next(6))
            {
                case 0 when EventService.IsPlayingEvent: Travel(game, () => PrestigeService.EnterPrestige(PrestigeService.GetHome().WorldId)); break;
                case 0 or 1 when !EventService.IsPlayingEvent && EventService.HasActiveEvent: Travel(game, EventService.PlayEvent); break;
                case 2 when PrestigeService.LeadsOn: Travel(game, () => PrestigeService.UnlockPrestigeWithKey(next!.WorldId)); break;
                case 2 when PrestigeService.IsLastWorld(): Travel(game, PrestigeService.GoFirstWorld); break;
            }
            if (GameDataService.PlayerData.EventConfig is not { } joined) return;
            // Beside those that await everybody there.
            GameDataService.PlayerData.Crowns += 7;
            // The first time in a festival starts from its own reward: with a reward of 10 the
            // entry is 17, after the next act 24.
            _won[joined.Name] = _won.GetValueOrDefault(joined.Name, joined.PrestigeConfig.CrownsReward) + 7;
        }

        private void Travel(GameHost game, Action sail)
        {
            var from = GameDataService.PlayerData.KingdomId;
            sail();
            // Lets the journey begin first, as the condition below could still hold for the
            // kingdom that is being left.
            game.Wait(0.2);
            game.WaitUntil(() => UI.HasLoadedCompletely, "the other kingdom is open");
            _story.Add($"    sails from {from} to {GameDataService.PlayerData.KingdomId}");
        }

        /// <summary>
        /// Lasts so many minutes of the game's clock and answers one popup a round. One that opens
        /// in the last wait stays open, which Visit checks for.
        /// </summary>
        private void Reign(GameHost game, double minutes)
        {
            for (var end = game.Time.GetUtcNow().AddMinutes(minutes); game.Time.GetUtcNow() < end; game.Wait(2))
            {
                if (!UI.IsAnyPopupOpen) continue;
                if (UI.currentPopup is PopupCloudSaveSync popup) Choose(game, popup);
                else UI.currentPopup!.Hide();
            }
        }

        /// <summary>The player wants the one that is further.</summary>
        private void Choose(GameHost game, PopupCloudSaveSync popup)
        {
            Choices++;
            game.Wait(1.2);
            // The mark sits on the card to choose, and the card's name leads to its button.
            // Without an active mark First throws, and the week ends as a loss.
            var card = popup.Object.WithChildren().First(item => item.Name == "Further" && item.Active).Parent!;
            _story.Add($"    chooses {card.Name}");
            game.Tap($"Saves/{card.Name}/Choose");
            game.Wait(0.5);
            game.WaitUntil(() => UI.HasLoadedCompletely, "the game goes on");
        }

        /// <summary>The furthest of the regular kingdoms that lie there.</summary>
        private Progress Home(string computer) => Kingdoms(computer).Select(Progress.Of).DefaultIfEmpty().Max();

        /// <summary>What festivals have brought to the furthest kingdom.</summary>
        private int Crowns(string computer) => (int)(Kingdoms(computer).MaxBy(Progress.Of)?.FestivalPurses.Sum(purse => (double)purse.Crowns) ?? 0);

        /// <summary>
        /// Reads the disk anew at each call, festival games included. Throws if the computer has no
        /// folder yet.
        /// </summary>
        private IEnumerable<PlayerData> Kingdoms(string computer) => Directory.EnumerateFiles(Path.Combine(_place, computer), "Brimvale-Kingdom-?.json")
            .Select(file => RecordJson.Read<PlayerData>(File.ReadAllText(file)));

        private Progress ReadFolder()
        {
            var file = Directory.GetFiles(Shared, Kingdom, SearchOption.AllDirectories);
            // The first line is the checksum, and all after it the save, which may have line
            // breaks of its own. No file, several of that name or a wrong sum give the default.
            return file is [var name] && File.ReadAllText(name).Split('\n', 2) is [var sum, var text] && Account.SumOf(text) == sum ? Progress.Of(RecordJson.Read<PlayerData>(text)) : default;
        }

        /// <summary>Something happens to the folder or a disk. What ends by itself does so during the visit or after it.</summary>
        private string Harm(string computer)
        {
            // Names with a space are left alone. Before the first save there is nothing to harm.
            string[] files = [.. Directory.GetFiles(Shared, "*.txt", SearchOption.AllDirectories).Where(file => !Path.GetFileName(file).Contains(' '))];
            if (files.Length == 0) return "";
            var file = files[_random.Next(files.Length)];
            switch (_random.Next(8))
            {
                case 0:
                    var whole = File.ReadAllText(file);
                    var half = whole[..(whole.Length / 2)];
                    File.WriteAllText(file, half);
                    _mend = () =>
                    {
                        // Only if the half still lies there: a save that the game has written
                        // meanwhile must not be replaced by the old one.
                        if (File.Exists(file) && File.ReadAllText(file) == half) File.WriteAllText(file, whole);
                    };
                    return $"finds half of {Path.GetFileName(file)}";
                case 1:
                    File.WriteAllText(file, File.ReadAllText(file).Replace('0', '1'));
                    // Nothing mends this, so the game has to. Other files don't matter here, as
                    // ReadFolder looks at the kingdom's alone.
                    _isSpoilt |= Path.GetFileName(file) == Kingdom;
                    return $"finds {Path.GetFileName(file)} damaged";
                case 2:
                    File.Delete(file);
                    _isSpoilt |= Path.GetFileName(file) == Kingdom;
                    return $"misses {Path.GetFileName(file)}";
                case 3:
                    Directory.Move(Shared, Shared + "-away");
                    // Move fails if the game has made the folder anew meanwhile, and that ends the
                    // week as a loss.
                    _mend = () => Directory.Move(Shared + "-away", Shared);
                    return "finds no folder";
                case 4: return Fill(files, "a full folder");
                case 5 when Directory.Exists(Path.Combine(_place, computer)): return Fill(Enumerable.Range(0, 5).Select(id => Path.Combine(_place, computer, PlayerPrefsService.WorldIdToFile(id))), "a full disk");
                default: return "";
            }
        }

        /// <summary>Nothing can be written where a folder lies.</summary>
        private string Fill(IEnumerable<string> files, string what)
        {
            // ToList makes the folders now. Delete takes only empty ones, so nothing may be put
            // into them.
            var blocks = files.Select(file => Directory.CreateDirectory(file + ".new")).ToList();
            _mend = () => blocks.ForEach(block => block.Delete());
            return "finds " + what;
        }
    }
}
