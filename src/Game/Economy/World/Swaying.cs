namespace Brimvale;

/// <summary>Moves a plant in the wind.</summary>
public sealed class Swaying(float phase) : Component
{
    private const float Degrees = 1.6f;

    protected override void OnFrame() => Object.Rotation = Degrees * MathF.Sin((float)(Time.Now * 1.3 + phase));
}
