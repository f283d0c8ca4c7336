namespace Brimvale.Engine;

/// <summary>The times of one game. <see cref="Time"/> leads to the one of the calling thread.</summary>
public sealed class Clock(TimeProvider provider)
{
    private const float LongestFrame = 0.1f;
    private readonly long _start = provider.GetTimestamp();

    public TimeProvider Provider { get; } = provider;

    /// <summary>Seconds of game time; stands still while the game is in the background or the scale is 0.</summary>
    public double Now { get; private set; }

    public float Delta { get; private set; }

    public float UnscaledDelta { get; private set; }

    public float Scale { get; set; } = 1;

    public long FrameCount { get; private set; }

    /// <summary>Seconds since the start, running on whatever happens.</summary>
    public double Real => Provider.GetElapsedTime(_start).TotalSeconds;

    internal void Advance(float seconds)
    {
        UnscaledDelta = Math.Clamp(seconds, 0, LongestFrame);
        Delta = UnscaledDelta * Scale;
        Now += Delta;
        FrameCount++;
    }
}

/// <summary>The times of the game that runs on this thread.</summary>
public static class Time
{
    /// <inheritdoc cref="Clock.Now"/>
    public static double Now => Runtime.Current.Time.Now;

    /// <summary>Game seconds of this frame.</summary>
    public static float Delta => Runtime.Current.Time.Delta;

    /// <summary>Seconds of this frame, whatever the time scale.</summary>
    public static float UnscaledDelta => Runtime.Current.Time.UnscaledDelta;

    /// <summary>Seconds of this frame if somebody plays; none while the game lives on beside his work. For what he shall have time to read.</summary>
    public static float PlayedDelta => Runtime.Current.IsPlayed ? UnscaledDelta : 0;

    /// <inheritdoc cref="Clock.Real"/>
    public static double Real => Runtime.Current.Time.Real;

    /// <summary>0 stops the world, not the interface's real-time routines.</summary>
    public static float Scale
    {
        get => Runtime.Current.Time.Scale;
        set => Runtime.Current.Time.Scale = value;
    }
}
