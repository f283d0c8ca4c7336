using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

internal enum ParticleShape
{
    Picture,
    Puff,
    Paper,
    Ring,
    Rays,
}

/// <summary>
/// A small thing that flies for a moment. Its place follows from its age alone, so that nothing is added up from frame to frame.
/// </summary>
internal struct Particle
{
    public ParticleShape Shape;
    public Drawing? Picture;
    public SKColor Colour;

    /// <summary>Seconds; below 0 it waits for its turn.</summary>
    public float Age;
    public float Life;

    public Vector2 From;

    /// <summary>Design pixels a second, or the target of an arc.</summary>
    public Vector2 Towards;

    /// <summary>How high an arc rises; 0 for free flight.</summary>
    public float Rise;
    public float Gravity;
    public bool IsArc;

    /// <summary>Seconds in which it first bursts to <see cref="Scattered"/>; 0 for those that set off at once.</summary>
    public float BurstTime;
    public Vector2 Scattered;

    /// <summary>Size at birth and at the end, in design pixels or as a factor for pictures.</summary>
    public float Size;
    public float EndSize;
    public float Turn;

    /// <summary>Degrees a second; coins turn around their upright axis instead.</summary>
    public float Spin;

    /// <summary>The part of its life after which it fades.</summary>
    public float FadesFrom;

    public Action? Arrived;

    public readonly float Progress => Math.Clamp(Age / Life, 0, 1);

    public readonly Vector2 Place
    {
        get
        {
            if (BurstTime > 0 && Age < BurstTime) return Vector2.Lerp(From, Scattered, Ease.OutCubic(Age / BurstTime));
            if (BurstTime > 0) return Vector2.Lerp(Scattered, Towards, Ease.InOutSine(Math.Clamp((Age - BurstTime) / (Life - BurstTime), 0, 1)));
            var t = Progress;
            if (!IsArc) return From + Towards * Age + new Vector2(0, Gravity * Age * Age / 2);
            var way = Ease.InQuad(t) * 0.6f + t * 0.4f;
            return Vector2.Lerp(From, Towards, way) - new Vector2(0, Rise * 4 * t * (1 - t));
        }
    }

    public readonly float SizeNow => BurstTime > 0 ? Size * Math.Clamp(Age / BurstTime, 0, 1) : Size + (EndSize - Size) * Ease.OutQuad(Progress);

    public readonly float Alpha => Progress <= FadesFrom ? 1 : 1 - (Progress - FadesFrom) / (1 - FadesFrom);
}
