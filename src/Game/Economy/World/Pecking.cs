namespace Brimvale;

/// <summary>A hen that looks around and picks up a grain now and then.</summary>
public sealed class Pecking(float phase) : Component
{
    private const float Degrees = 26;
    private const float Pause = 3.4f;

    protected override void OnFrame()
    {
        var time = (float)((Time.Now + phase) % Pause);
        // Two quick pecks, then a rest.
        Object.Rotation = time < 1 ? Degrees * MathF.Pow(MathF.Sin(time * MathF.Tau), 2) : 0;
    }
}
