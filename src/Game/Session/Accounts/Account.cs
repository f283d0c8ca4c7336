using System.Security.Cryptography;
using System.Text;
using System.Text.Json;

namespace Brimvale;

/// <summary>
/// The player's account: a profile on this computer, and a folder of his choice that carries it and one save to his others. Signing
/// in means choosing both once; signed out, the game is whole.
/// </summary>
public sealed class Account : IGameServicesKit
{
    public const string FileName = "Profile.json";
    public const string ProfileKey = "Profile";
    public const string NamesKey = "StoredSaveGames";

    private static readonly JsonSerializerOptions json = new() { WriteIndented = true };

    private readonly Dictionary<string, string> _changed = [];
    private Dictionary<string, string> _known = [];
    private readonly Stored _stored;

    public Account() => _stored = Read();

    /// <summary>The one of this computer, whichever kingdom is played.</summary>
    public static Account Current => Runtime.Current.Services.Get<Account>();

    public static IGameServicesKit Kit => Current;

    public event Action<AuthStatus>? AuthStatusChanged;

    public event Action<bool>? SynchronizeCompleted;

    /// <summary>The folder is reached, or no longer.</summary>
    public event Action? StateChanged;

    public bool IsAvailable => true;

    public bool IsAuthenticated => _stored is { IsSignedIn: true, Folder.Length: > 0, Profile.Name.Length: > 0 };

    public Profile Profile => _stored.Profile;

    /// <summary>Empty before the first choice.</summary>
    public string Folder => _stored.Folder;

    public FolderState State { get; private set; }

    public DateTime? LastSaved => _stored.LastSaved;

    private static string FilePath => Path.Combine(Runtime.Current.Options.DataFolder, FileName);

    private AccountFolder Files => new(_stored.Folder, Profile.Name);

    public static Profile? ReadProfile(string text)
    {
        try
        {
            var profile = JsonSerializer.Deserialize<Profile>(text);
            if (profile == null) return null;
            profile.Name = Profile.Clean(profile.Name ?? "");
            profile.Arms = Math.Clamp(profile.Arms, 0, Profile.ArmsCount - 1);
            profile.Friends ??= [];
            return profile;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    public static string SumOf(string text) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Signs in with a name and a folder.</summary>
    public void SignIn(string name, int arms, string folder)
    {
        name = Profile.Clean(name);
        if (name.Length == 0 || folder.Length == 0) return;
        if (folder != _stored.Folder || name != Profile.Name)
        {
            // Whoever was told of the old place has to hear of the new one.
            if (IsAuthenticated) SignOut();
            Forget();
        }
        (Profile.Name, Profile.Arms, _stored.Folder, _stored.IsSignedIn) = (name, arms, folder, true);
        Keep();
        AuthStatusChanged?.Invoke(AuthStatus.Authenticated);
    }

    /// <summary>A name and a coat of arms need no folder.</summary>
    public void Introduce(string name, int arms)
    {
        name = Profile.Clean(name);
        if (name.Length == 0) return;
        if (IsAuthenticated) SignOut();
        Forget();
        (Profile.Name, Profile.Arms, _stored.Folder) = (name, arms, "");
        Keep();
        StateChanged?.Invoke();
    }

    public void Authenticate()
    {
        if (_stored.Folder.Length == 0 || Profile.Name.Length == 0) return;
        _stored.IsSignedIn = true;
        Keep();
        AuthStatusChanged?.Invoke(AuthStatus.Authenticated);
    }

    public void SignOut()
    {
        _stored.IsSignedIn = false;
        Keep();
        Show(FolderState.None);
        AuthStatusChanged?.Invoke(AuthStatus.NotAvailable);
    }

    public string? GetString(string key) => _changed.GetValueOrDefault(key) ?? _known.GetValueOrDefault(key);

    public void SetString(string key, string text) => _changed[key] = text;

    public bool IsOwn(string key) => _known.TryGetValue(key, out var text) && _stored.Sent.GetValueOrDefault(key) == SumOf(text);

    /// <summary>What lies under a key goes on here: it may be replaced from here without a question.</summary>
    public void Adopt(string key)
    {
        if (_known.TryGetValue(key, out var text)) _stored.Sent[key] = SumOf(text);
        Keep();
    }

    public async void Synchronize()
    {
        Show(FolderState.Saving);
        var (files, isKnown, place) = (Files, _stored.IsKnown, (_stored.Folder, Profile.Name));
        _changed[ProfileKey] = JsonSerializer.Serialize(Profile);
        List<AccountFolder.Change> changes = [.. _changed.Select(change => new AccountFolder.Change(change.Key, change.Value, _known.GetValueOrDefault(change.Key), change.Key == ProfileKey))];
        var (state, texts) = await Background.Run(() => files.Synchronize(changes, isKnown));
        // Meanwhile the player may have chosen another folder.
        if (!IsAuthenticated || place != (_stored.Folder, Profile.Name)) return;
        if (texts.GetValueOrDefault(ProfileKey) is { } other && ReadProfile(other) is { } copy) Profile.Merge(copy);
        if (state == FolderState.Saved) Settle(changes, texts);
        // What was to be sent is out of date when the folder is back.
        else _changed.Clear();
        Keep();
        Show(state);
        SynchronizeCompleted?.Invoke(state == FolderState.Saved);
    }

    public void ReportScore(string board, long value) => Try(files => files.Report(board, value));

    public async Task<List<(string Name, long Value)>> GetScores(string board)
    {
        if (!IsAuthenticated) return [];
        var files = Files;
        try
        {
            return await Background.Run(() => files.ReadReports(board));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The family's list can't be read: {failure.Message}");
            return [];
        }
    }

    public void Keep()
    {
        try
        {
            SafeFile.Write(FilePath, JsonSerializer.Serialize(_stored, json));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The profile can't be written: {failure.Message}");
        }
    }

    private void Settle(List<AccountFolder.Change> changes, Dictionary<string, string> texts)
    {
        _known = texts;
        foreach (var change in changes)
        {
            if (texts.GetValueOrDefault(change.Key) == change.Text) _stored.Sent[change.Key] = SumOf(change.Text);
            if (_changed.GetValueOrDefault(change.Key) == change.Text) _changed.Remove(change.Key);
        }
        _stored.IsKnown = true;
        _stored.LastSaved = TimeService.Current.UTCTime;
    }

    /// <summary>Another folder, or another player: what was known of the old one says nothing of it.</summary>
    private void Forget()
    {
        _known = [];
        _changed.Clear();
        _stored.Sent.Clear();
        _stored.IsKnown = false;
        _stored.LastSaved = null;
    }

    /// <summary>Says how it stands between this computer and the folder.</summary>
    public void Show(FolderState state)
    {
        State = state;
        StateChanged?.Invoke();
    }

    private async void Try(Action<AccountFolder> work)
    {
        if (!IsAuthenticated) return;
        var files = Files;
        try
        {
            await Background.Run(() => work(files));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or InvalidDataException)
        {
            Log.Warning($"The family's list can't be written: {failure.Message}");
        }
    }

    private static Stored Read()
    {
        var stored = new Stored();
        try
        {
            if (File.Exists(FilePath)) stored = JsonSerializer.Deserialize<Stored>(SafeFile.ReadText(FilePath)) ?? stored;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException or InvalidDataException)
        {
            Log.Warning($"The profile can't be read and starts afresh: {failure.Message}");
        }
        stored.Profile ??= new();
        stored.Sent ??= [];
        stored.Folder ??= "";
        stored.Profile.Friends ??= [];
        if (stored.Profile.Number == 0) (stored.Profile.Number, stored.Profile.Since) = (RandomNumberGenerator.GetInt32(1, InviteCode.Numbers), TimeService.Current.UTCTime);
        return stored;
    }

    private sealed class Stored
    {
        public Profile Profile { get; set; } = new();
        public string Folder { get; set; } = "";
        public bool IsSignedIn { get; set; }

        /// <summary>The profile has its place in the folder.</summary>
        public bool IsKnown { get; set; }

        public DateTime? LastSaved { get; set; }

        /// <summary>The sums of what was last sent from here.</summary>
        public Dictionary<string, string> Sent { get; set; } = [];
    }
}
