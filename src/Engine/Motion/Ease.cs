namespace Brimvale.Engine;

/// <summary>How a motion spends its time: from 0 to 1 in, from 0 to 1 out.</summary>
public static class Ease
{
    private const float Overshoot = 1.70158f;

    public static float Linear(float t) => t;

    public static float InQuad(float t) => t * t;

    public static float OutQuad(float t) => 1 - (1 - t) * (1 - t);

    public static float InCubic(float t) => t * t * t;

    public static float OutCubic(float t) => 1 - MathF.Pow(1 - t, 3);

    public static float OutQuart(float t) => 1 - MathF.Pow(1 - t, 4);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float OutCirc(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));

    public static float InBack(float t) => (Overshoot + 1) * t * t * t - Overshoot * t * t;

    public static float OutBack(float t) => 1 + (Overshoot + 1) * MathF.Pow(t - 1, 3) + Overshoot * MathF.Pow(t - 1, 2);

    public static float OutBounce(float t)
    {
        const float n = 7.5625f, d = 2.75f;
        return t switch
        {
            < 1 / d => n * t * t,
            < 2 / d => n * (t -= 1.5f / d) * t + 0.75f,
            < 2.5f / d => n * (t -= 2.25f / d) * t + 0.9375f,
            _ => n * (t -= 2.625f / d) * t + 0.984375f,
        };
    }
}
