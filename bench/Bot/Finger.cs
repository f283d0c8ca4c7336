namespace Brimvale.Bots;

/// <summary>
/// A player's finger: it touches only what is seen and lies open. What stands further down in the kingdom or in a list, it scrolls to.
/// </summary>
internal sealed class Finger(GameHost game)
{
    private const int MostSteps = 24;
    private const float MostWheelSteps = 8;
    private const float Rest = 0.1f;

    private static Runtime Runtime => Runtime.Current;

    /// <returns>False when the thing is hidden or covered; nothing is touched then.</returns>
    public bool Tap(Component? target)
    {
        if (target is not { IsActive: true } || !Reveal(target) || !(IsOpen(target) || StepAside(target))) return false;
        var place = PlaceOf(target);
        game.Tap(place.X, place.Y);
        game.Wait(Rest);
        return true;
    }

    /// <summary>Taps what has the name in a popup or layer.</summary>
    public bool Tap(Component screen, string name) => Tap(Find(screen, name));

    /// <summary>The thing of that name that can be touched now; hidden ones don't count.</summary>
    public static Component? Find(Component screen, string name) => Find(screen.Object, name)?.GetInChildren<IPointerTarget>() as Component;

    /// <summary>Waits until a button has done what it does.</summary>
    public void Settle() => game.Wait(0.35);

    public static Vector2 PlaceOf(Component target) => Vector2.Transform(((IPointerTarget)target).Centre, target.Object.ScreenMatrix);

    private static SceneObject? Find(SceneObject place, string name)
    {
        if (!place.IsActive) return null;
        if (place.Name == name) return place;
        foreach (var child in place.Children)
            if (Find(child, name) is { } found) return found;
        return null;
    }

    private static bool IsOpen(Component target) => HitTest.Find(PlaceOf(target)) == target;

    /// <summary>Scrolls until the thing stands between the bars.</summary>
    public bool Reveal(Component target)
    {
        for (var step = 0; step < MostSteps; step++)
        {
            var height = HeightOf(target);
            if (height is > 0.16f and < 0.8f || (height is > 0 and < 1 && IsOpen(target))) return true;
            if (!ScrollTowards(target)) return false;
        }
        return false;
    }

    /// <summary>A button at the edge of the screen covers the thing in the kingdom: a little further down it lies open.</summary>
    private bool StepAside(Component target)
    {
        if (HitTest.IsInterface(target.Object) || HitTest.Find(PlaceOf(target)) is not Component cover || !HitTest.IsInterface(cover.Object)) return false;
        game.Key("Up");
        game.Wait(0.4);
        return IsOpen(target);
    }

    /// <summary>One turn of the wheel or one press of a key; false when the thing doesn't move.</summary>
    public bool ScrollTowards(Component target)
    {
        var height = HeightOf(target);
        var isFar = MathF.Abs(height - 0.5f) > 0.8f;
        if (!HitTest.IsInterface(target.Object)) game.Key(height > 0.5f ? isFar ? "PageDown" : "Down" : isFar ? "PageUp" : "Up");
        else if (target.Object.GetInParents<IWheelTarget>() is Component list) Wheel(PlaceOf(list), Math.Clamp((0.5f - height) * 10, -MostWheelSteps, MostWheelSteps));
        else return false;
        game.Wait(0.4);
        return true;
    }

    /// <summary>From 0 at the window's upper edge to 1 at the lower one.</summary>
    private static float HeightOf(Component target) => PlaceOf(target).Y / Runtime.Screen.Height;

    private static void Wheel(Vector2 place, float steps)
    {
        Runtime.Input.Move(place.X, place.Y);
        Runtime.Input.Wheel(0, steps);
    }
}
