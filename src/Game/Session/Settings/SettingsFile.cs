using Copperwhistle.Controls.SaveGame.Entities;
using Halcyforge;
using Tidepebble.Controls.SaveGame.Entities;

namespace Brimvale;

/// <summary>Where the settings are kept, with a copy of the last day and one of the last week.</summary>
internal sealed class SettingsFile : APIModel, ISaveGame, ISaveGamePatcher, ISaveGameProvider, ISaveGameSourceProvider
{
    public ISaveGameService Save => Service<ISaveGameService>();

    public Type SaveGameType => typeof(GameSettingData);

    public string SonFileName => GameSettings.FileName;

    public string FatherFileName => "Older/GameSettings.day.dat";

    public string GrandFatherFileName => "Older/GameSettings.week.dat";

    public TimeSpan MinRunTime => TimeSpan.FromSeconds(30);

    public TimeSpan TimeToSaveFather => TimeSpan.FromDays(1);

    public TimeSpan TimeToSaveGrandFather => TimeSpan.FromDays(7);

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        await SetupServices<ISaveGameSourceProviderService>();
        await SetupServices<ISaveGameProviderService>();
        await SetupServices<ISaveGamePatcherService>();
        await SetupServices<ISaveGameService>();
    }
}
