using System.Text.Json;

namespace Brimvale;

/// <summary>The tap weapon's state, which all kingdoms share.</summary>
public static class WeaponFile
{
    private const string FileName = "Weapons.dat";

    private static string FilePath => Path.Combine(Runtime.Current.Options.DataFolder, FileName);

    /// <summary>A new record when there is none that can be read: the weapon has nothing to lose.</summary>
    public static WeaponData Read()
    {
        try
        {
            if (File.Exists(FilePath)) return RecordJson.Read<WeaponData>(File.ReadAllText(FilePath));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName} can't be read, the weapon starts anew: {failure.Message}");
        }
        return new WeaponData();
    }

    public static void Write(WeaponData data)
    {
        try
        {
            SafeFile.Write(FilePath, RecordJson.Write(data));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{FileName} can't be written: {failure.Message}");
        }
    }
}
