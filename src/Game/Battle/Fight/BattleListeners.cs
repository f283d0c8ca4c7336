namespace Brimvale.Controls.Controller;

/// <summary>
/// Tells all who listen, in the order in which they came. Who comes or goes meanwhile counts from the next event on; one that
/// fails is logged and keeps nobody else from hearing it.
/// </summary>
internal sealed class BattleListeners<TListener> where TListener : class
{
    private TListener[] _listeners = [];

    public void Add(TListener listener) => _listeners = [.. _listeners, listener];

    public void Remove(TListener listener) => _listeners = [.. _listeners.Where(other => other != listener)];

    public void Tell<T>(T argument, Action<TListener, T> tell)
    {
        foreach (var listener in _listeners)
        {
            try
            {
                tell(listener, argument);
            }
            catch (Exception failure)
            {
                Log.Error($"{listener.GetType().Name} in battle: {failure.Message}", failure);
            }
        }
    }
}
