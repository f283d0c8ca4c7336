/*
 * Builds the panel's rows from a few parts: Button joins a Flat, a TouchArea and a text, and
 * Choice and Switch are made of such buttons. These two run the caller's action and then
 * DebugPanel.Refresh, so they keep no state and show the new value only because the page is built
 * again. Slide instead renews its own text while it is dragged.
 */
using SkiaSharp;

namespace Brimvale.Developer;

/// <summary>Plain pieces for the developers' panel: flat, still and silent, so that nobody takes it for the game.</summary>
internal static class DevKit
{
    public static readonly SKColor Ground = new(0xf2161022);
    public static readonly SKColor Field = new(0xff3a2d58);
    public static readonly SKColor Yellow = new(0xffffc93d);

    private const float TextSize = 25;

    public static Box Button(string text, Action click, bool isMain = false, string? name = null)
    {
        var touch = new TouchArea();
        touch.Clicked += click;
        // Ground is slightly transparent, so as a text colour on yellow it is made opaque. Without
        // a name the visible text, which may depend on the language, names the box.
        return new Box(name ?? text, new Flat(isMain ? Yellow : Field), touch, Text(text, isMain ? Ground.WithAlpha(255) : Tone.White, TextAlign.Centre).At(Anchor.Fill, new Margin(8, 0))) { Height = 56, Grow = 1 };
    }

    public static LabelBox Text(string text, SKColor? colour = null, TextAlign align = TextAlign.Left) => Kit.Text("Text", text, TextSize, align, colour ?? Tone.White);

    public static Column Section(string title, params ReadOnlySpan<ISceneItem?> rows) => new(title, [Text(title, Yellow), .. rows]) { Spacing = 8 };

    public static Row Line(params ReadOnlySpan<ISceneItem?> items) => new("Line", items) { Spacing = 8, Across = Across.Centre };

    /// <summary>A name, a way to choose a value, and the value.</summary>
    public static Row Choice(string name, string[] values, int chosen, Action<int> changed)
    {
        var row = Line(Text(name).Sized(220));
        for (var i = 0; i < values.Length; i++)
        {
            // A copy for each button: the loop has a single i, and after it all clicks would pass
            // values.Length.
            var index = i;
            row.Add(Button(values[i], () =>
            {
                changed(index);
                DebugPanel.Refresh();
            }, i == chosen));
        }
        return row;
    }

    /// <summary>A name, a value from 0 to 1 that is dragged, and how it reads.</summary>
    public static Row Slide(string name, float value, Func<float, string> read, out Slider slider)
    {
        var text = Text(read(value));
        var box = Kit.Slider(name, out slider);
        // Set before anyone listens, so building a row does not trigger the caller's handler, such
        // as the one that holds the frame rate.
        slider.Value = value;
        slider.Changed += part => text.Text = read(part);
        return Line(Text(name).Sized(220), box.Growing(), text.Sized(250));
    }

    public static Box Switch(string text, bool isOn, Action<bool> changed) => Button((isOn ? "+ " : "- ") + text, () =>
    {
        // The state was fixed when the switch was built, so the click asks for its opposite; the
        // action must come before Refresh, which reads the new state.
        changed(!isOn);
        DebugPanel.Refresh();
    }, isOn, text);

    /// <summary>One colour and a thin edge.</summary>
    internal sealed class Flat(SKColor colour) : Painted
    {
        private const float Corner = 8;

        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = colour };
            canvas.DrawRoundRect(area, Corner, Corner, paint);
        }
    }
}
