using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Brimvale.Bench;

/// <summary>How long this thread has worked, so that other programs don't count. Where the system doesn't tell, the time that has passed.</summary>
internal static partial class ThreadTime
{
    private const int ThreadClock = 3;

    /// <summary>In milliseconds.</summary>
    public static double Now
    {
        get
        {
            if (OperatingSystem.IsLinux() && ReadClock(ThreadClock, out var time) == 0) return time.Seconds * 1e3 + time.Nanoseconds / 1e6;
            return Stopwatch.GetTimestamp() * 1e3 / Stopwatch.Frequency;
        }
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out TimeSpec time);

    [StructLayout(LayoutKind.Sequential)]
    private struct TimeSpec
    {
        public nint Seconds;
        public nint Nanoseconds;
    }
}
