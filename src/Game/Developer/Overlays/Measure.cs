/*
 * Base of the overlays: HangOn puts a measure and its label into one new scene object below the
 * place it measures, so both move and vanish together. Subclasses gather values, form them with
 * the helpers here and hand whole lines to Write, which replaces the former text.
 */
using Brimvale.Utils;
using SkiaSharp;

namespace Brimvale.Developer;

/// <summary>Figures that hang over what they measure.</summary>
public abstract class Measure : Component
{
    private const float Size = 30;

    private static readonly SKColor colour = new(0xffffc93d);

    private readonly Label _text = new("", Size) { Style = TextStyle.Outlined with { Color = colour } };

    protected static DateTime Now => TimeService.Current.UTCTime;

    public static T HangOn<T>(T measure, SceneObject place, Vector2 shift) where T : Measure
    {
        place.Add(new SceneObject(typeof(T).Name, measure, measure._text) { Position = shift });
        return measure;
    }

    protected void Write(params IEnumerable<string> lines) => _text.Text = string.Join("<br>", lines);

    /// <summary>
    /// An infinite rate or NaN, as after a trip of 0 seconds, is shown as 0.
    /// </summary>
    protected static string Rate(double gold) => ToolCollection.GetNumberString(double.IsFinite(gold) ? gold : 0) + "/s";

    protected static string Seconds(double seconds) => FormattableString.Invariant($"{seconds:F1} sec");

    protected static double SecondsSince(DateTime time) => (Now - time).TotalSeconds;

    /// <summary>For the average of the last values; those that are missing count as 0.</summary>
    protected static CircularList<double> Latest(int amount)
    {
        // Average thus divides by the full amount from the start: one 20 among ten places gives 2.
        var values = new CircularList<double>(amount);
        for (var i = 0; i < amount; i++) values.Add(0);
        return values;
    }
}
