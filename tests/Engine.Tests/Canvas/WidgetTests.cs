/*
 * Drives the canvas widgets with simulated fingers and keys on a 1080 by 1920 screen and checks
 * what they show and report. A test builds its widgets, hands them to Show, and then acts through
 * Tap, Swipe or Game.Input. Time has to pass in turns before results are read, which Wait sees to.
 * Widgets sit around the middle of the screen, (540, 960), and y grows downwards.
 */
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public sealed class WidgetTests : IDisposable
{
    private readonly EngineFixture _engine = new();

    private Runtime Game => _engine.Runtime;

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void Lists_follow_the_finger_glide_on_and_spring_back_at_their_ends()
    {
        var clicks = 0;
        var touch = new TouchArea();
        touch.Clicked += () => clicks++;
        var scroll = new ScrollArea();
        Show(new Box("List", scroll, new Column("Content", new Box("Row", touch) { Height = 3000 })) { Size = new(1000, 1000) });
        // 3000 of content in a view of 1000 leaves 2000 to scroll.
        Assert.Equal(2000, scroll.Limit);

        Swipe(1200, 1000);
        Assert.True(scroll.Offset > 150);
        var released = scroll.Offset;
        Wait(3);
        Assert.InRange(scroll.Offset, released + 50, 2000);
        // The row lay under the finger too, but the list took the touch over as a drag, so no
        // click came.
        Assert.Equal(0, clicks);

        scroll.Offset = 0;
        // Pulling down by 400 at offset 0 drags the list past its start, hence the negative
        // offset.
        Swipe(900, 1300);
        Assert.True(scroll.Offset < -50);
        Wait(3);
        Assert.Equal(0, scroll.Offset);

        Game.Input.Wheel(0, -100);
        Wait(3);
        Assert.Equal(2000, scroll.Offset);
        Tap(540, 960);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Sliders_follow_the_finger_and_toggles_tell_of_touches_only()
    {
        var slider = new Slider { Knob = new Box("Knob") { Size = new(10, 10) } };
        var released = 0f;
        slider.Released += () => released = slider.Value;
        var image = new Image("");
        var toggle = new Toggle { Image = image, OnPicture = "interface/toggle-on", OffPicture = "interface/toggle-off" };
        var told = new List<bool>();
        toggle.Changed += told.Add;
        Show(new Column("Column", new Box("Slider", slider, slider.Knob) { Size = new(800, 100) }, new Box("Toggle", image, toggle) { Size = new(100, 100) }));

        Tap(540 + 200, 910);
        // The slider is 800 wide around x = 540, so it begins at 140, and a touch at 740 gives
        // (740 - 140) / 800 = 0.75.
        Assert.Equal((0.75f, 0.75f), (slider.Value, released));
        Wait(0.1f);
        Assert.Equal(200, slider.Knob.LocalMatrix.M31, 5f);

        // Setting IsOn from code raises no Changed. Only the tap does, so told holds a single
        // false.
        toggle.IsOn = true;
        Tap(540, 1010);
        Assert.Equal([false], told);
        Assert.Equal("interface/toggle-off", image.Picture);
    }

    [Fact]
    public void Players_write_one_line_until_return()
    {
        var label = new Label();
        var input = new TextInput { Label = label, Hint = "Your name", MaxLength = 6 };
        string? sent = null;
        input.Submitted += text => sent = text;
        Show(new Box("Input", input, new Box("Text", label)) { Size = new(800, 100) });
        Assert.Equal("Your name", label.Text);

        Game.Input.Type("lost");
        Tap(540, 960);
        // "<b>ab" takes five of the six places, and whatever gets into the sixth is removed by
        // Backspace. Left and c then give "<b>acb", and Home with Delete make it "b>acb".
        Game.Input.Type("<b>ab\n");
        Game.Input.Type("too long");
        foreach (var key in new[] { "Backspace", "Left" }) Game.Input.Key(key);
        Game.Input.Type("c");
        foreach (var key in new[] { "Home", "Delete", "Return" }) Game.Input.Key(key);
        Wait(0.1f);
        Assert.Equal("b>acb", sent);
        Assert.False(input.IsWriting);
    }

    [Fact]
    public void Tab_leads_to_the_next_text_and_none_ends_in_half_a_letter()
    {
        var inputs = new[] { 4, 40 }.Select(length => new TextInput { Label = new Label(), MaxLength = length }).ToArray();
        Show(new Row("Texts", inputs.Select(input => new Box("Input", input, new Box("Text", input.Label)) { Size = new(300, 100) }).ToArray()));
        inputs[0].Begin();
        // The crown takes two chars, and 3 + 2 is more than 4, so it is left out whole. The second
        // Tab leads round to the first input, where d still fits.
        Game.Input.Type("abc👑");
        Game.Input.Key("Tab");
        Game.Input.Type("👑");
        Game.Input.Key("Tab");
        Game.Input.Type("d");
        Wait(0.1f);
        Assert.Equal(["abcd", "👑"], inputs.Select(input => input.Text));
    }

    private void Show(Box content)
    {
        Game.Scenes.Add(new Box("Canvas", new Engine.Canvas(), content));
        Wait(0.1f);
    }

    private void Wait(float seconds)
    {
        for (var passed = 0f; passed < seconds; passed += 1 / 60f) Game.Turn(1 / 60f);
    }

    private void Tap(float x, float y)
    {
        Game.Input.Down(x, y);
        Game.Input.Up(x, y);
        Wait(0.1f);
    }

    private void Swipe(float from, float to)
    {
        Game.Input.Down(540, from);
        for (var step = 1; step <= 5; step++)
        {
            Game.Input.Move(540, from + (to - from) * step / 5);
            Game.Turn(1 / 60f);
        }
        Game.Input.Up(540, to);
        // A turn of no length handles the lift, so a test can read the offset as it was on
        // release.
        Game.Turn(0);
    }
}
