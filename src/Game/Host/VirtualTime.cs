namespace Brimvale;

/// <summary>A clock that moves only when it is told to.</summary>
public sealed class VirtualTime(DateTimeOffset start) : TimeProvider
{
    private long _ticks;
    private TimeSpan _deviceShift;

    public override long TimestampFrequency => TimeSpan.TicksPerSecond;

    public override long GetTimestamp() => _ticks;

    public override DateTimeOffset GetUtcNow() => start.AddTicks(_ticks) + _deviceShift;

    public void Advance(TimeSpan time) => _ticks += time.Ticks;

    /// <summary>The player sets the device's clock; elapsed time knows nothing of it.</summary>
    public void SetDeviceClock(TimeSpan shift) => _deviceShift += shift;
}
