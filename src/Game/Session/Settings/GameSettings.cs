using System.Text.Json;

namespace Brimvale;

/// <summary>The device's settings, kept in a small file beside the saves.</summary>
public static class GameSettings
{
    public const string FileName = "GameSettings.dat";

    private const int NormalRate = 30;
    private const int HighRate = 60;

    private static readonly JsonSerializerOptions json = new() { WriteIndented = true };

    private static ref GameSettingData? current => ref Device.Current.Settings;

    // The first quality after Init is the one that was just read: it needn't be written again.
    private static ref bool isInit => ref Device.Current.HasSettings;

    public static GameSettingData data { get => current ??= new(); set => current = value; }

    /// <summary>The picture rate rises while the player moves the view.</summary>
    public static bool toggleFramerate
    {
        get => Device.Current.TogglesFrameRate;
        private set => Device.Current.TogglesFrameRate = value;
    }

    /// <summary>Pictures a second that the window aims at; 0 before the settings are read.</summary>
    public static int TargetFrameRate
    {
        get => Device.Current.TargetFrameRate;
        set => Device.Current.TargetFrameRate = value;
    }

    private static string FilePath => Path.Combine(Runtime.Current.Options.DataFolder, FileName);

    public static void Init()
    {
        isInit = false;
        if (File.Exists(FilePath))
        {
            LoadData();
            return;
        }
        data = new();
        SaveData();
        SetQualitySettings(data.quality);
    }

    public static void Boot() => SetSoundSettings();

    public static void LoadData()
    {
        data = Read();
        SetQualitySettings(data.quality);
        SetSoundSettings();
    }

    /// <summary>Chooses a quality level, 1 to 5, and keeps it.</summary>
    public static void SetQualitySettings(int id)
    {
        data.quality = id;
        (TargetFrameRate, toggleFramerate) = id switch
        {
            1 or 2 => (NormalRate, false),
            3 or 4 => (NormalRate, true),
            5 => (HighRate, false),
            _ => (TargetFrameRate, toggleFramerate),
        };
        if (isInit) SaveData();
        isInit = true;
    }

    public static void SetSoundSettings()
    {
        SoundFX.SetGlobalVolumeMusic(data.IsMusicMute ? 0 : 1);
        SoundFX.SetGlobalVolumeSFX(data.IsSFXMute ? 0 : 1);
    }

    public static void SaveData()
    {
        try
        {
            SafeFile.Write(FilePath, JsonSerializer.Serialize(data, json));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The settings can't be written: {failure.Message}");
        }
    }

    private static GameSettingData Read()
    {
        try
        {
            return OldRecords.Read(FilePath, nameof(GameSettingData)).Deserialize<GameSettingData>() ?? new();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException or JsonException or InvalidDataException)
        {
            Log.Warning($"The settings can't be read and start afresh: {failure.Message}");
            return new();
        }
    }
}

public sealed partial class Device
{
    internal GameSettingData? Settings;
    internal bool HasSettings;
    internal bool TogglesFrameRate;
    internal int TargetFrameRate;
}
