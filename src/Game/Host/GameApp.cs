namespace Brimvale;

/// <summary>The whole game on one thread, ready to be turned by a window or a test.</summary>
public sealed class GameApp : IDisposable
{
    private readonly LogFile _log;

    public GameApp(RuntimeOptions options, string? language = null, ServiceAddresses? addresses = null)
    {
        _log = new LogFile(options.DataFolder, Version, options.Time);
        Runtime = new Runtime(options);
        Chance.Random = options.Seed is { } seed ? new Random(~seed) : new Random();
        Runtime.Services.Set(new GameLanguage(language));
        Runtime.Services.Set(addresses ?? new ServiceAddresses());
        TimeService.Current = new TimeService(options.Time, addresses?.TimeHost);
        Runtime.Services.Set(new Mixer());
        GameServices.Register(Halcyforge.IoCContainer.Root);
        GameTemplates.Register(Runtime.Services.Get<Templates>());
        GameScenes.Register(Runtime.Scenes);
        Runtime.Scenes.Load(GameScenes.Start);
    }

    public static string Version { get; } = typeof(GameApp).Assembly.GetName().Version?.ToString(3) ?? "0.0.0";

    public Runtime Runtime { get; }

    /// <summary>Reads what the first picture needs, while the window still opens. Fails when a file of it is damaged.</summary>
    public static Task WarmUp() => Task.WhenAll(
        Task.Run(PictureLibrary.WarmUp),
        Task.Run(() => ContentData.loadData(new GameLanguage(null))),
        Task.Run(ServiceAddresses.Read));

    public void Dispose()
    {
        Session.Begin();
        Runtime.Dispose();
        _log.Dispose();
        Device.Begin();
    }
}
