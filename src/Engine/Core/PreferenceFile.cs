using System.Globalization;
using System.Text.Json;

namespace Brimvale.Engine;

/// <summary>Small values that outlive the game, written at every change.</summary>
public sealed class PreferenceFile
{
    private readonly string _file;
    private readonly SortedDictionary<string, string> _values = new(StringComparer.Ordinal);

    public PreferenceFile(string folder)
    {
        _file = Path.Combine(folder, "Preferences.json");
        try
        {
            if (!File.Exists(_file)) return;
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, string>>(SafeFile.ReadText(_file)) ?? []) _values[key] = value;
        }
        catch (Exception damage) when (damage is JsonException or InvalidDataException)
        {
            Log.Warning($"The preferences are damaged and start afresh: {damage.Message}");
            _values.Clear();
            SetAside();
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences can't be read and start afresh: {failure.Message}");
        }
    }

    public string GetString(string key, string otherwise = "") => _values.GetValueOrDefault(key, otherwise);

    public int GetInt(string key, int otherwise = 0) =>
        int.TryParse(_values.GetValueOrDefault(key), CultureInfo.InvariantCulture, out var value) ? value : otherwise;

    public bool Has(string key) => _values.ContainsKey(key);

    public void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

    public void Set(string key, string value)
    {
        if (_values.TryGetValue(key, out var old) && old == value) return;
        _values[key] = value;
        Write();
    }

    public void Delete(string key)
    {
        if (_values.Remove(key)) Write();
    }

    private void SetAside()
    {
        try
        {
            File.Move(_file, _file + ".damaged", overwrite: true);
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The damaged preferences can't be kept: {failure.Message}");
        }
    }

    private void Write()
    {
        try
        {
            SafeFile.Write(_file, JsonSerializer.Serialize(_values));
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The preferences can't be written: {failure.Message}");
        }
    }
}

/// <summary>The preferences of the game that runs on this thread.</summary>
public static class Preferences
{
    public static string GetString(string key, string otherwise = "") => Runtime.Current.Preferences.GetString(key, otherwise);

    public static int GetInt(string key, int otherwise = 0) => Runtime.Current.Preferences.GetInt(key, otherwise);

    public static bool Has(string key) => Runtime.Current.Preferences.Has(key);

    public static void Set(string key, int value) => Runtime.Current.Preferences.Set(key, value);

    public static void Set(string key, string value) => Runtime.Current.Preferences.Set(key, value);

    public static void Delete(string key) => Runtime.Current.Preferences.Delete(key);
}
