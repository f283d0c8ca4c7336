namespace Brimvale.Engine;

/// <summary>How a motion spends its time: from 0 to 1 in, from 0 to 1 out.</summary>
public static class Ease
{
    private const float Overshoot = 1.70158f;

    public static float Linear(float t) => t;

    public static float InQuad(float t) => t * t;

    public static float OutQuad(float t) => 1 - (1 - t) * (1 - t);

    public static float InOutQuad(float t) => t < 0.5f ? 2 * t * t : 1 - 2 * (1 - t) * (1 - t);

    public static float InCubic(float t) => t * t * t;

    public static float OutCubic(float t) => 1 - MathF.Pow(1 - t, 3);

    public static float InOutCubic(float t) => t < 0.5f ? 4 * t * t * t : 1 - 4 * MathF.Pow(1 - t, 3);

    public static float InQuart(float t) => t * t * t * t;

    public static float OutQuart(float t) => 1 - MathF.Pow(1 - t, 4);

    public static float InSine(float t) => 1 - MathF.Cos(t * MathF.PI / 2);

    public static float OutSine(float t) => MathF.Sin(t * MathF.PI / 2);

    public static float InOutSine(float t) => (1 - MathF.Cos(t * MathF.PI)) / 2;

    public static float InCirc(float t) => 1 - MathF.Sqrt(1 - t * t);

    public static float OutCirc(float t) => MathF.Sqrt(1 - (t - 1) * (t - 1));

    public static float InBack(float t) => (Overshoot + 1) * t * t * t - Overshoot * t * t;

    public static float OutBack(float t) => 1 + (Overshoot + 1) * MathF.Pow(t - 1, 3) + Overshoot * MathF.Pow(t - 1, 2);

    public static float InOutBack(float t)
    {
        const float s = Overshoot * 1.525f;
        return t < 0.5f
            ? 4 * t * t * ((s + 1) * 2 * t - s) / 2
            : ((2 * t - 2) * (2 * t - 2) * ((s + 1) * (2 * t - 2) + s) + 2) / 2;
    }

    public static float OutElastic(float t) =>
        t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t * 10 - 0.75f) * (2 * MathF.PI / 3)) + 1;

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
