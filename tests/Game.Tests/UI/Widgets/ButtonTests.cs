using System.Numerics;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public sealed class ButtonTests : IDisposable
{
    private readonly TestRuntime _game = new();
    private int _clicks;

    private ButtonCallback Add(ButtonCallback button)
    {
        _game.Runtime.Scenes.Add(new Box("Button", new Canvas(), button) { Size = new(200, 100) });
        _game.Wait(0.1);
        return button;
    }

    private void Tap(ButtonBase button)
    {
        button.OnPointerDown(Vector2.Zero);
        _game.Wait(0.1);
        button.OnPointerUp(Vector2.Zero);
    }

    [Fact]
    public void A_click_counts_a_moment_after_the_release_and_only_once_until_the_button_is_enabled()
    {
        var button = Add(new ButtonCallback(() => _clicks++));
        Tap(button);
        Tap(button);
        Assert.Equal(0, _clicks);
        _game.Wait(0.3);
        Tap(button);
        _game.Wait(0.3);
        Assert.Equal((1, false, Vector2.One), (_clicks, button.enable, button.Object.Scale));

        button.Init(() => _clicks += 10);
        Tap(button);
        _game.Wait(0.3);
        Assert.Equal(11, _clicks);
    }

    [Fact]
    public void What_is_bought_many_times_counts_each_click_once_at_its_release()
    {
        var button = Add(new ButtonCallback(() => _clicks++) { IsQuick = true });
        for (var click = 1; click <= 6; click++)
        {
            button.OnPointerDown(Vector2.Zero);
            _game.Wait(0.05);
            Assert.Equal(click - 1, _clicks);
            button.OnPointerUp(Vector2.Zero);
            Assert.Equal(click, _clicks);
        }
        _game.Wait(0.5);
        Assert.Equal(6, _clicks);
    }

    [Fact]
    public void A_finger_that_slides_off_clicks_nothing()
    {
        var button = Add(new ButtonCallback(() => _clicks++) { disableMouse = true });
        button.OnPointerDown(Vector2.Zero);
        Assert.True(UI.pressUIElement);
        button.OnPointerLeave();
        button.OnPointerUp(Vector2.Zero);
        _game.Wait(0.5);
        Assert.Equal((0, true, false), (_clicks, button.enable, UI.pressUIElement));

        // What is left or lifted after it turned grey isn't clicked, and can't be.
        foreach (var end in new Action[] { button.OnPointerLeave, () => button.OnPointerUp(Vector2.Zero) })
        {
            button.SetActive();
            button.OnPointerDown(Vector2.Zero);
            button.SetInactive();
            end();
            _game.Wait(0.5);
            Assert.Equal((0, false), (_clicks, button.enable));
        }
    }

    [Fact]
    public void A_button_doesnt_shrink_away_from_a_finger_at_its_edge()
    {
        var button = Add(new ButtonCallback(() => _clicks++));
        var edge = Vector2.Transform(new(((Box)button.Object).Area.Right - 1, button.Centre.Y), button.Object.ScreenMatrix);
        _game.Runtime.Input.Down(edge.X, edge.Y);
        _game.Wait(0.3);
        _game.Runtime.Input.Up(edge.X, edge.Y);
        _game.Wait(0.5);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_button_hidden_under_the_finger_works_again_when_shown()
    {
        var button = Add(new ButtonCallback(() => _clicks++) { disableMouse = true });
        button.OnPointerDown(Vector2.Zero);
        button.Hide();
        Assert.False(UI.pressUIElement);
        button.Show();
        Tap(button);
        _game.Wait(0.3);
        Assert.Equal(1, _clicks);
    }

    [Fact]
    public void A_used_button_works_again_in_a_popup_that_opens_anew()
    {
        var popup = _game.Runtime.Scenes.Add(new Box("Popup", new Canvas()));
        var (button, grey) = (new ButtonCallback(() => _clicks++), new ButtonCallback(() => _clicks++));
        popup.Add(new Box("Button", button) { Size = new(200, 100) });
        popup.Add(new Box("Grey", grey) { Size = new(200, 100) });
        grey.SetInactive();
        for (var opened = 1; opened <= 2; opened++)
        {
            popup.Active = true;
            _game.Wait(0.1);
            Tap(button);
            Tap(grey);
            _game.Wait(0.3);
            popup.Active = false;
            Assert.Equal(opened, _clicks);
        }
    }

    [Fact]
    public void A_grey_button_moves_and_says_why_and_works_once_it_is_coloured()
    {
        var refusals = 0;
        var button = Add(new ButtonCallback(() => _clicks++) { IsQuick = true, Refused = () => refusals++ });
        button.SetInactive();
        button.OnPointerDown(Vector2.Zero);
        _game.Wait(0.1);
        Assert.True(button.Object.Scale.X < 1);
        // What it waited for comes under the finger: that touch was refused already.
        button.SetActive();
        button.OnPointerUp(Vector2.Zero);
        Assert.Equal((1, 0), (refusals, _clicks));
        Tap(button);
        Assert.Equal((1, 1), (refusals, _clicks));
    }

    [Fact]
    public void Of_two_buttons_that_close_their_popup_only_the_first_counts()
    {
        var popup = _game.Runtime.Scenes.Add(new Box("Popup", new Canvas()));
        var (half, full) = (new ButtonCallback(Close), new ButtonCallback(Close));
        foreach (var button in new[] { half, full }) popup.Add(new Box("Button", button) { Size = new(200, 100) });
        _game.Wait(0.1);
        Tap(half);
        Tap(full);
        _game.Wait(0.5);
        Assert.Equal(1, _clicks);

        void Close()
        {
            _clicks++;
            popup.Active = false;
        }
    }

    [Fact]
    public void A_label_pops_only_when_its_text_changes()
    {
        var label = new TextLabel { animLabel = true };
        _game.Runtime.Scenes.Add(new Box("Label", label));
        foreach (var (text, pops) in new[] { ("1", false), ("1", false), ("2", true) })
        {
            label.SetLabel(text);
            _game.Wait(0.1);
            Assert.Equal(pops, label.Object.Scale != Vector2.One);
        }
        _game.Wait(1);
        Assert.Equal(Vector2.One, label.Object.Scale);
    }

    [Fact]
    public void A_bought_number_rolls_to_its_value_and_others_stand_there_at_once()
    {
        var label = new TextLabel();
        _game.Runtime.Scenes.Add(new Box("Label", label));
        Show(100, isBought: true);
        Assert.Equal("100", label.Text);
        Show(200, isBought: true);
        _game.Wait(0.1);
        Assert.InRange(int.Parse(label.Text), 101, 199);
        // What refreshes the screen meanwhile doesn't stop it, the next purchase goes on from there.
        Show(200, isBought: false);
        Show(300, isBought: true);
        _game.Wait(0.1);
        Assert.InRange(int.Parse(label.Text), 201, 299);
        _game.Wait(1);
        Assert.Equal(("300", Vector2.One), (label.Text, label.Object.Scale));
        Show(50, isBought: false);
        Assert.Equal("50", label.Text);

        void Show(double number, bool isBought) => label.SetNumber(number, static value => $"{value:0}", isBought);
    }

    public void Dispose() => _game.Dispose();
}
