namespace Brimvale.DTO;

public sealed class ParcelWorkerConfig
{
    public SerializableGuid ID { get; set; }

    /// <summary>Every worker uses these settings.</summary>
    public bool IsDefault { get; set; }

    /// <summary>Walking speed in units a second.</summary>
    public float SpeedPerSecond { get; set; }

    /// <summary>Seconds of work on the resource.</summary>
    public float ArbeitsZeit { get; set; }
}

public sealed class ParcelWorkerCollection
{
    public SerializableVersion Version { get; set; }
    /// <summary>After so many levels a field gets another worker.</summary>
    public int LevelsPerWorker { get; set; }

    public int MostWorkers { get; set; }

    public List<ParcelWorkerConfig> ParcelWorkerConfigs { get; set; } = [];

    public ParcelWorkerConfig? GetDefault() => ParcelWorkerConfigs.Find(worker => worker.IsDefault);
}
