namespace Brimvale.Engine;

public static class Missing
{
    /// <summary>The object, or nothing when it has been destroyed: <c>target.Live()?.Hide()</c>.</summary>
    public static SceneObject? Live(this SceneObject? item) => item is { IsDestroyed: false } ? item : null;

    /// <summary>The component, or nothing when it or its object has been destroyed.</summary>
    public static T? Live<T>(this T? item) where T : Component => item is { IsDestroyed: false } ? item : null;
}
