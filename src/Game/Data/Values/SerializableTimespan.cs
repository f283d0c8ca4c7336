namespace Brimvale;

/// <summary>A duration that a record may lack; a missing one reads as zero.</summary>
public sealed class SerializableTimespan
{
    public TimeSpan timeSpan;

    public static implicit operator TimeSpan(SerializableTimespan? value) => value?.timeSpan ?? default;

    public static implicit operator SerializableTimespan(TimeSpan value) => new() { timeSpan = value };

    public SerializableTimespan Copy() => timeSpan;

    public override string ToString() => timeSpan.ToString("c");
}
