/*
 * Checks which object hears a touch when several lie under it, and what becomes of a touch when
 * the window loses focus. Target and Drag write what they hear into one list, which is compared at
 * the end. The engine is turned after a press and again after the lift, so that both are handed
 * on.
 */
using System.Numerics;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class PointerTests
{
    [Fact]
    public void The_foremost_object_takes_the_touch_and_its_parent_the_drag()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Runtime.Scenes.Add(new SceneObject("Ground", new Target("ground", heard)));
        // Added after Ground and so in front of it: ground hears nothing. The row takes no drags,
        // so they go to its parent.
        engine.Runtime.Scenes.Add(new SceneObject("List", new Drag(heard), new SceneObject("Row", new Target("row", heard))));
        Press(540, 960, 545, 960);
        Press(540, 960, 540, 1200);
        // Moving by 5 is still a click. Moving by 240 is a drag, for which the row hears leave and
        // gets no click.
        Assert.Equal(["row down", "row up", "row click", "row down", "row leave", "drag 240", "drag end", "row up"], heard);

        void Press(float x, float y, float toX, float toY)
        {
            engine.Runtime.Input.Down(x, y);
            engine.Turn();
            engine.Runtime.Input.Move(toX, toY);
            engine.Runtime.Input.Up(toX, toY);
            engine.Turn();
        }
    }

    [Fact]
    public void A_window_in_the_background_hears_no_touches_and_keeps_none_pressed()
    {
        using var engine = new EngineFixture();
        var heard = new List<string>();
        engine.Runtime.Scenes.Add(new SceneObject("Ground", new Target("ground", heard)));
        engine.Runtime.Input.Down(540, 960);
        engine.Turn();
        engine.Runtime.SetFocus(false);
        // Neither of these is heard, then or later. The earlier press has ended with leave instead
        // of up.
        engine.Runtime.Input.Up(540, 960);
        engine.Runtime.Input.Down(540, 960);
        engine.Turn();
        engine.Runtime.SetFocus(true);
        engine.Turn();
        Assert.Equal(["ground down", "ground leave"], heard);
    }

    private sealed class Target(string name, List<string> heard) : Component, IPointerTarget
    {
        public bool Contains(Vector2 point) => point.Length() < 50;

        public void OnPointerDown(Vector2 position) => heard.Add(name + " down");

        public void OnPointerUp(Vector2 position) => heard.Add(name + " up");

        public void OnPointerLeave() => heard.Add(name + " leave");

        public void OnClick(Vector2 position) => heard.Add(name + " click");
    }

    private sealed class Drag(List<string> heard) : Component, IDragTarget
    {
        public void OnDrag(Vector2 position, Vector2 step)
        {
            // Steps without movement are left out, so that they don't add words to the list.
            if (step != Vector2.Zero) heard.Add($"drag {step.Y:0}");
        }

        public void OnDragEnd(Vector2 position) => heard.Add("drag end");
    }
}
