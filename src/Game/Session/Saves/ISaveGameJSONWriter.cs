using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities;

/// <summary>The entity whose save is written and read.</summary>
public interface ISaveGameJSONWriter : IAPIEntity<ISaveGameJSONWriterService>, IGameData, ISaveGameEvents;

public interface ISaveGameJSONWriterService : IAPIEntityService, ISaveGameJSONWriterQuery
{
    /// <summary>Writes the game to the file of the kingdom that is played.</summary>
    void SaveNow();

    /// <summary>The same without holding up the game while the disk writes.</summary>
    Task SaveInBackground();

    void SaveNow(string fileName);

    /// <param name="value">The text of a save.</param>
    void SaveNow(string fileName, string value, bool triggerEvent);

    /// <summary>Puts another game in the place of a save, which is kept. It is written first: when that fails, nothing has changed.</summary>
    void Replace(string fileName, string value);

    bool Has(string fileName);

    /// <summary>The kingdom that is played.</summary>
    PlayerData? Load();

    /// <summary>
    /// Nothing when there is no such save. A damaged one is set aside, and where it was or should be its newest readable copy takes its
    /// place; the player is told.
    /// </summary>
    PlayerData? Load(string fileName);

    /// <summary>When the player last left that kingdom, as far as its files tell.</summary>
    DateTime GetLastPlayed(string fileName);

    /// <summary>The kingdom that was loaded can be played: what its save held is worth a copy.</summary>
    void KeepAtStart();

    /// <exception cref="System.Text.Json.JsonException">The text is no save.</exception>
    PlayerData LoadFromString(string data);

    bool Delete(string fileName);

    /// <summary>Takes a save out of use for good: it keeps its content under a dated name.</summary>
    void SetAside(string fileName);
}

/// <summary>What the cloud and bug reports need of the files.</summary>
public interface ISaveGameJSONWriterQuery : IQueryService
{
    string? GetAsString();

    List<(string Path, byte[] Bytes)> GetAllAsBytes();
}
