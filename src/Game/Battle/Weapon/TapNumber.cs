namespace Brimvale;

/// <summary>What a tap of the weapon did, flying up and away.</summary>
public static class TapNumber
{
    private const float Seconds = 0.7f;
    private const float FadeSeconds = 0.4f;

    /// <summary>In units, over the weapon.</summary>
    private const float Height = 2;

    public static void Show(SceneObject weapon, double damage)
    {
        var label = new Label("-" + ToolCollection.GetNumberString(Math.Max(damage, 1)), 52) { Style = TextStyle.Outlined with { Color = Tone.Gold }, Align = TextAlign.Centre };
        var number = weapon.Parent!.Add(new SceneObject("TapNumber", label) { Position = weapon.Position + new Vector2(0, Height) });
        var random = Runtime.Current.Random;
        var way = new Vector2(float.Lerp(-2, 2, random.NextSingle()), 1.2f + 4 * random.NextSingle());
        number.Fade(0, FadeSeconds).After(0.2f).With(Ease.OutCubic);
        number.Move(number.Position + way, Seconds).With(Ease.OutQuart).Then(number.Destroy);
    }
}
