namespace Brimvale.Engine;

/// <summary>Calls all who listen to an event; one that fails keeps nobody else from hearing it.</summary>
public static class Listeners
{
    public static void Raise(this Action? listeners)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard.Run(listener);
    }

    public static void Raise<T>(this Action<T>? listeners, T argument)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners)) Guard.Run(argument, listener);
    }
}
