using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brimvale;

/// <summary>The device's clocks. Elapsed time goes on while the computer sleeps.</summary>
public sealed class DeviceTime : TimeProvider
{
    private const int BootTime = 7;
    private const long Nanoseconds = 1_000_000_000;
    private const string Realtime = "api-ms-win-core-realtime-l1-1-1.dll";

    /// <summary>Older Wines lack this clock. The tick count goes on during sleep as well, in steps that are coarser on Windows itself.</summary>
    private static readonly bool hasInterruptTime =
        OperatingSystem.IsWindows() && NativeLibrary.TryLoad(Realtime, out var library) && NativeLibrary.TryGetExport(library, nameof(QueryInterruptTime), out _);

    public override long TimestampFrequency { get; } =
        OperatingSystem.IsLinux() ? Nanoseconds
        : OperatingSystem.IsWindows() ? TimeSpan.TicksPerSecond
        : OperatingSystem.IsMacOS() ? MacFrequency()
        : Stopwatch.Frequency;

    public override long GetTimestamp()
    {
        if (OperatingSystem.IsLinux() && clock_gettime(BootTime, out var time) == 0) return time.Seconds * Nanoseconds + time.Nanoseconds;
        if (OperatingSystem.IsWindows())
        {
            if (!hasInterruptTime) return (long)GetTickCount64() * TimeSpan.TicksPerMillisecond;
            QueryInterruptTime(out var ticks);
            return (long)ticks;
        }
        return OperatingSystem.IsMacOS() ? (long)mach_continuous_time() : Stopwatch.GetTimestamp();
    }

    private static long MacFrequency()
    {
        _ = mach_timebase_info(out var rate);
        return Nanoseconds * rate.Denominator / rate.Numerator;
    }

    [DllImport("libc")]
    private static extern int clock_gettime(int clock, out UnixTime time);

    [DllImport(Realtime)]
    private static extern void QueryInterruptTime(out ulong ticks);

    [DllImport("kernel32")]
    private static extern ulong GetTickCount64();

    [DllImport("libSystem.dylib")]
    private static extern ulong mach_continuous_time();

    [DllImport("libSystem.dylib")]
    private static extern int mach_timebase_info(out MacRate rate);

    private readonly record struct UnixTime(nint Seconds, nint Nanoseconds);

    private readonly record struct MacRate(uint Numerator, uint Denominator);
}
