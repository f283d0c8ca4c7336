using SkiaSharp;

namespace Brimvale;

/// <summary>Five balls that circle over the jester's cap.</summary>
internal sealed class JugglingBalls : Component
{
    private const float RoundSeconds = 1.2f;
    private const float ThrowSeconds = 0.5f;

    private static readonly Vector2 radius = new(100, 50);

    private static readonly SKColor[] colours = [new(0xffff6a8f), new(0xff4f9fff), new(0xffffc23d), new(0xff6fd04a), new(0xffa06be8)];

    private readonly SceneObject[] _balls = [.. colours.Select(colour => new SceneObject("Ball", new Sprite("characters/juggling-ball") { Tint = colour }))];

    /// <summary>From 0, in the jester's hands, to 1.</summary>
    private float _height;

    public SceneObject Build(Vector2 place) => new("Balls", [this, .. _balls]) { Position = place, Active = false };

    public void Throw()
    {
        Active = true;
        Motion.Cancel(Object);
        Object.Value(0, 1, ThrowSeconds, height => _height = height).With(Ease.OutBack);
    }

    public void Catch()
    {
        Motion.Cancel(Object);
        Object.Value(_height, 0, ThrowSeconds / 3, height => _height = height).Then(() => Active = false);
    }

    protected override void OnFrame()
    {
        for (var i = 0; i < _balls.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((float)(Time.Now / RoundSeconds % 1 + i / (double)_balls.Length) * MathF.Tau);
            _balls[i].Position = new Vector2(cos, sin) * radius * _height + new Vector2(0, 150 * (1 - _height));
        }
    }
}
