using System.Text.Json.Serialization;

namespace Brimvale.DTO;

/// <summary>Saves that come with the game.</summary>
public sealed class SaveGameCollection
{
    public List<SaveGameConfig> SaveGameConfigs { get; set; } = null!;

    /// <summary>What a kingdom whose file is missing begins with.</summary>
    public SaveGameConfig? GetFallBacks(int worldId) =>
        SaveGameConfigs.Find(save => save.IsFallback && save.WorldId == worldId);
}

public sealed class SaveGameConfig
{
    private string? _text;

    public string Name { get; set; } = null!;

    /// <summary>The text of a save file.</summary>
    public string? Value { get => _text ??= Write?.Invoke(); set => _text = value; }

    public bool IsFallback { get; set; }
    public int WorldId { get; set; }

    /// <summary>Writes the save when it is first asked for: most never are.</summary>
    [JsonIgnore]
    public Func<string>? Write { get; set; }
}
