namespace Brimvale;

/// <summary>
/// A date that a record may lack; a missing one reads as the zero date.
/// Records never share one that somebody changes in place: assign a new one or copy it.
/// </summary>
public sealed class SerializableDatetime
{
    public DateTime dateTime;

    public bool IsEmpty => dateTime.Ticks == 0;

    public static implicit operator DateTime(SerializableDatetime? value) => value?.dateTime ?? default;

    public static implicit operator SerializableDatetime(DateTime value) => new() { dateTime = value };

    public SerializableDatetime Copy() => dateTime;

    public override string ToString() => dateTime.ToString("u");
}
