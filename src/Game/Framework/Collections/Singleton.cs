/*
 * Keeps, per thread, the component of a type that was created last, and searches the current
 * scenes when that reference yields nothing.
 */
namespace Brimvale;

/// <summary>A component that a scene holds once. The latest one counts.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>
{
    [ThreadStatic]
    private static T? instance;

    public static T? Instance
    {
        get
        {
            instance = instance.Live() ?? Runtime.Current.Scenes.Find<T>();
            if (instance == null) Log.Error($"An instance of {typeof(T)} is needed in the scene, but there is none.");
            return instance;
        }
    }

    protected override void OnCreated() => instance = (T)this;

    protected override void OnDestroyed()
    {
        // If a newer one has taken over, the end of the older leaves it in place.
        if (instance == this) instance = null;
    }
}
