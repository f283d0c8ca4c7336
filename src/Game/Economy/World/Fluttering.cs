namespace Brimvale;

/// <summary>A butterfly that never leaves its flowers for long.</summary>
public sealed class Fluttering(Vector2 home) : Component
{
    protected override void OnFrame()
    {
        var time = (float)(Time.Now % 3600) + home.X;
        Object.Position = home + new Vector2(90 * MathF.Sin(time * 0.5f), 34 * MathF.Sin(time * 1.3f) + 8 * MathF.Sin(time * 5));
        Object.Rotation = 28 * MathF.Cos(time * 0.5f);
        Object.Scale = new Vector2(0.3f + 0.7f * MathF.Abs(MathF.Sin(time * 9)), 1);
    }
}
