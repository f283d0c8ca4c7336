namespace Brimvale;

public static partial class ToolCollection
{
    private const int BoostStep = 25;

    /// <summary>From one range to another, going on beyond both ends.</summary>
    public static float Remap(float value, float from1, float to1, float from2, float to2) =>
        (value - from1) / (to1 - from1) * (to2 - from2) + from2;

    /// <inheritdoc cref="Remap"/>
    public static double RemapDouble(double value, double from1, double to1, double from2, double to2) =>
        (value - from1) / (to1 - from1) * (to2 - from2) + from2;

    public static double Lerp(double a, double b, double t) => (b - a) * Math.Clamp(t, 0, 1) + a;

    /// <summary>The next level at which a field or collector gets its boost; a boost level itself when it is one.</summary>
    public static int GetNextLevelBoostStep(int currentLevel) => (currentLevel + BoostStep - 1) / BoostStep * BoostStep;

    /// <summary>
    /// Where the slider of a card's effect stands: up to a tenth below 100 %, and one of the steps further for each whole
    /// step size above.
    /// </summary>
    public static float GetSliderStep(float value, float localMax, int sliderSteps, int stepSize) =>
        value / localMax * 0.1f + 1f / sliderSteps * ((int)Math.Max(value - 100, 0) / stepSize);
}
