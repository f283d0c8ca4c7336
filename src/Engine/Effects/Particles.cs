using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// All small flying things of one layer. Stands on an object above what it decorates; places count in that object's own design
/// pixels, y down, and <see cref="PlaceOf"/> finds those of anything else.
/// </summary>
public class Particles : Component
{
    private const int Most = 300;
    private static readonly SKColor cream = new(0xfffff1d0);
    private static readonly SKColor[] papers = [new(0xffff6a78), new(0xffffd04a), new(0xff7cc348), new(0xff5aa9ff), new(0xffc65be0)];

    private readonly Particle[] _particles = new Particle[Most];
    private readonly Random _random = new(7);
    private int _count;

    public int Count => _count;

    /// <summary>Goes on when the world stands still: for layers above the game.</summary>
    public bool UsesRealTime { get; init; }

    /// <summary>Where an object of any layer stands, as a place for these particles.</summary>
    public Vector2 PlaceOf(SceneObject item) =>
        Matrix3x2.Invert(Object.ScreenMatrix, out var inverse) ? Vector2.Transform(item.ScreenPosition, inverse) : Vector2.Zero;

    /// <summary>Things fly in arcs to their counter; each arrival is told, so that the counter can bump.</summary>
    public void Fly(string picture, Vector2 from, Vector2 to, int count = 8, Action? arrived = null, float size = 0.8f)
    {
        var drawing = PictureLibrary.Current.Get(picture);
        for (var i = 0; i < count; i++)
        {
            Add(new Particle
            {
                Picture = drawing, Age = -0.05f * i, Life = 0.6f, IsArc = true, From = from + Around(i == 0 ? 0 : 36), Towards = to,
                Rise = Between(60, 190), Size = size, EndSize = size * 0.8f, Spin = Between(500, 800), FadesFrom = 1, Arrived = arrived,
            });
        }
    }

    /// <summary>Things burst out of a place, then find their way to their counter; each arrival is told.</summary>
    public void Burst(string picture, Vector2 from, Vector2 to, int count, Action? arrived = null)
    {
        const float radius = 250;
        var drawing = PictureLibrary.Current.Get(picture);
        for (var i = 0; i < count; i++)
        {
            var (seconds, angle) = (Between(0.15f, 0.25f), Between(0, MathF.Tau));
            Add(new Particle
            {
                Picture = drawing, Life = seconds + Between(0.6f, 0.8f), IsArc = true, From = from, Towards = to, BurstTime = seconds,
                Scattered = from + new Vector2(MathF.Sin(angle) * Between(0, radius), MathF.Cos(angle) * Between(0, radius)),
                Size = 0.8f, Spin = Between(400, 700), FadesFrom = 1, Arrived = arrived,
            });
        }
    }

    /// <summary>A four-pointed star that flares up on metal, gold and diamonds.</summary>
    public void Glint(Vector2 at, float size = 1.4f) => Add(new Particle
    {
        Picture = PictureLibrary.Current.Get("icons/sparkle"), Life = 0.4f, From = at, Size = size * 0.2f, EndSize = size, Turn = -20, Spin = 100, FadesFrom = 0.5f,
    });

    /// <summary>Small stars in all directions, with a ring.</summary>
    public void Sparks(Vector2 at, int count = 9)
    {
        Ring(at, 90);
        var drawing = PictureLibrary.Current.Get("icons/sparkle");
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + Between(-0.3f, 0.3f)) / count);
            Add(new Particle
            {
                Picture = drawing, Life = Between(0.35f, 0.55f), From = at + new Vector2(cos, sin) * 40, Towards = new Vector2(cos, sin) * Between(120, 240),
                Size = Between(0.4f, 0.8f), EndSize = 0.2f, Spin = Between(-200, 200), FadesFrom = 0.5f,
            });
        }
    }

    /// <summary>Cream puffs at feet, wheels and whatever lands.</summary>
    public void Dust(Vector2 at, int count = 4, float size = 1)
    {
        for (var i = 0; i < count; i++)
        {
            Add(new Particle
            {
                Shape = ParticleShape.Puff, Colour = cream, Life = Between(0.4f, 0.55f), From = at + new Vector2(Between(-10, 10), Between(-4, 4)) * size,
                Towards = new Vector2((i - (count - 1) / 2f) * Between(34, 60), Between(-46, -12)) * size,
                Size = Between(5, 9) * size, EndSize = Between(17, 26) * size, FadesFrom = 0.25f,
            });
        }
    }

    /// <summary>The yellow star of a blow that sits.</summary>
    public void Hit(Vector2 at, float size = 1) => Add(new Particle
    {
        Picture = PictureLibrary.Current.Get("icons/hit-burst"), Life = 0.12f, From = at, Size = size * 0.5f, EndSize = size * 1.1f, Turn = Between(0, 45), FadesFrom = 0.6f,
    });

    public void Confetti(Vector2 at, int count = 20)
    {
        for (var i = 0; i < count; i++)
        {
            var angle = Between(-2.7f, -0.44f);
            Add(new Particle
            {
                Shape = ParticleShape.Paper, Colour = papers[i % papers.Length], Life = Between(1.1f, 1.6f), From = at,
                Towards = new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * Between(380, 820), Gravity = 1100,
                Size = Between(14, 21), EndSize = 16, Turn = Between(0, 360), Spin = Between(-500, 500), FadesFrom = 0.7f,
            });
        }
    }

    public void Ring(Vector2 at, float radius = 170) => Add(new Particle
    {
        Shape = ParticleShape.Ring, Colour = new SKColor(0xffffe27a), Life = 0.45f, From = at, Size = radius * 0.15f, EndSize = radius, FadesFrom = 0.3f,
    });

    public void Rays(Vector2 at, float radius = 260, float seconds = 0.9f) => Add(new Particle
    {
        Shape = ParticleShape.Rays, Life = seconds, From = at, Size = radius * 0.3f, EndSize = radius, Spin = 50, FadesFrom = 0.4f,
    });

    /// <summary>Something has grown: rays, a ring and confetti.</summary>
    public void LevelUp(Vector2 at, float size = 1)
    {
        Rays(at, 260 * size);
        Ring(at, 170 * size);
        Confetti(at);
    }

    /// <summary>A picture that flies off on its own, such as a chip of wood.</summary>
    public void Throw(string picture, Vector2 at, int count = 6, float size = 1, float speed = 420)
    {
        var drawing = PictureLibrary.Current.Get(picture);
        for (var i = 0; i < count; i++)
        {
            Add(new Particle
            {
                Picture = drawing, Life = Between(0.5f, 0.8f), From = at + Around(12), Towards = new Vector2(Between(-0.7f, 0.7f), Between(-1.1f, -0.5f)) * speed,
                Gravity = 1400, Size = size, EndSize = size * 0.8f, Turn = Between(0, 360), Spin = Between(-400, 400), FadesFrom = 0.7f,
            });
        }
    }

    public void Clear()
    {
        Array.Clear(_particles, 0, _count);
        _count = 0;
    }

    private float Between(float from, float to) => from + (to - from) * _random.NextSingle();

    private Vector2 Around(float radius) => new Vector2(Between(-1, 1), Between(-1, 1)) * radius;

    private void Add(in Particle particle)
    {
        if (_count < Most) _particles[_count++] = particle;
        else particle.Arrived?.Invoke();
    }

    protected internal override void OnFrame()
    {
        if (_count == 0) return;
        var delta = UsesRealTime ? Time.UnscaledDelta : Time.Delta;
        var left = 0;
        // Arrivals may start new particles: those stand behind the count of this walk.
        var count = _count;
        for (var i = 0; i < count; i++)
        {
            var particle = _particles[i];
            particle.Age += delta;
            if (particle.Age < particle.Life) _particles[left++] = particle;
            else particle.Arrived?.Invoke();
        }
        if (_count < count || left == _count) return;
        var born = _count - count;
        Array.Copy(_particles, count, _particles, left, born);
        Array.Clear(_particles, left + born, _count - left - born);
        _count = left + born;
    }

    protected internal override void Draw(Painter painter) =>
        Runtime.Current.Services.Get<ParticlePainter>().Draw(painter, _particles.AsSpan(0, _count));
}
