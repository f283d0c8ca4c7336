/*
 * Plays the whole game through Kingdom.Play and checks where the view stands after drags, throws,
 * wheel, keys and arrow buttons. The view's Y is 0 at the top and falls as it moves down;
 * SetBottomPosition(30) puts the lower end at -30. Input only takes effect as frames pass, so each
 * step is followed by a wait before the position is read.
 */
using System.Numerics;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class CameraDragTests
{
    /// <summary>
    /// Looked up on each use, because every test starts a game of its own.
    /// </summary>
    private static CameraDrag View => CameraDrag.instance!;

    [Fact]
    public void The_kingdom_follows_the_finger_and_springs_back_at_its_ends() => Kingdom.Play(game =>
    {
        View.SetBottomPosition(30);
        game.Runtime.Input.Down(540, 1300);
        game.Wait(0.1);
        game.Runtime.Input.Move(540, 1300 - 192);
        // The finger rests before it lifts, so letting go adds no glide and the view stays at
        // -2.22.
        game.Wait(1.5);
        Assert.Equal(-2.22, View.Y, 0.01);
        game.Runtime.Input.Up(540, 1300 - 192);
        game.Wait(1);
        Assert.Equal(-2.22, View.Y, 0.01);

        // A throw glides on; over the top it comes back.
        game.Drag(new(540, 1300), new(540, 900), 0.1f);
        game.Wait(2);
        // 400 pixels alone would move the view by about 4.63, from -2.22 to -6.85; only a glide
        // gets it past -7.
        Assert.InRange(View.Y, -30, -7);
        game.Drag(new(540, 300), new(540, 1500), 0.1f);
        game.Wait(3);
        Assert.Equal(0, View.Y);
        // One throw covers about 13.9 units by the finger alone, so four would pass the end at -30
        // if nothing held the view.
        for (var i = 0; i < 4; i++) game.Drag(new(540, 1500), new(540, 300), 0.1f);
        game.Wait(3);
        Assert.Equal(-30, View.Y);
    });

    [Fact]
    public void A_drag_that_begins_on_somebody_is_no_tap_and_long_frames_do_no_harm() => Kingdom.Play(game =>
    {
        View.SetBottomPosition(30);
        game.Step = 0.1f;
        var collector = World.instance.collectorManager.collectorList[0];
        var place = collector.Object.ScreenPosition - new Vector2(0, 60);
        game.Drag(place, place - new Vector2(0, 500), 2);
        Assert.Equal(Collector.CollectorState.waiting, collector.collectorState);
        // The view must still follow the whole 500 pixels, though the drag began on the collector.
        Assert.Equal(-500 / SceneObject.PixelsPerUnit, View.Y, 0.3);
    });

    [Fact]
    public void Wheel_and_keys_move_the_view() => Kingdom.Play(game =>
    {
        View.SetBottomPosition(30);
        game.Runtime.Input.Move(540, 1300);
        game.Runtime.Input.Wheel(0, -3);
        game.Wait(1.5);
        Assert.InRange(View.Y, -6, -3);
        game.Key("End");
        game.Wait(2);
        Assert.Equal(-30, View.Y);
        game.Key("Home");
        game.Wait(2);
        Assert.Equal(0, View.Y);
    });

    [Fact]
    public void Arrows_lead_to_the_battlefield_and_back() => Kingdom.Play(game =>
    {
        // Else the hand asks for the worker or a level, and the way back ends there.
        (DataService.data.firstParcelData!.hasManager, DataService.data.hasCollectorManager, DataService.data.bankBalance) = (true, true, 0);
        game.Wait(1);
        game.Tap("ScrollDown");
        game.Wait(2);
        // -5.17 is where the wall of a new kingdom stands; the battlefield lies a fixed distance
        // below it.
        Assert.Equal(-5.17f - Obstacle.BattlefieldDistance, View.Y, 0.001f);
        game.Tap("ScrollUp");
        game.Wait(2);
        Assert.Equal(0, View.Y);
        Assert.False(UI.pressUIElement);
    });

    [Theory]
    [InlineData(-26, -30)]
    [InlineData(-20, -20)]
    public void A_waiting_boss_comes_into_full_view_only_for_those_who_watch_the_battle(float from, float to) => Kingdom.Play(game =>
    {
        View.SetBottomPosition(30);
        View.JumpToPosition(from);
        // From -26 the view is drawn down to the end at -30; from -20 it must stay.
        Controls.Battlefield.Current!.ShowBattlePanel();
        game.Wait(1);
        Assert.Equal(to, View.Y, 0.001f);
        Assert.False(UI.pressUIElement);
    });
}
