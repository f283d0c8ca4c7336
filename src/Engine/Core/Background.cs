namespace Brimvale.Engine;

/// <summary>Work off the game's thread. Gets its values passed in: it reads no static state of a game.</summary>
public static class Background
{
    public static Task Run(Action work) => Run(() =>
    {
        work();
        return true;
    });

    public static Task<T> Run<T>(Func<T> work) => Run(() => Task.FromResult(work()));

    /// <summary>A virtual clock waits for the result before time moves on.</summary>
    public static async Task<T> Run<T>(Func<Task<T>> work)
    {
        var counter = Runtime.Current.Background;
        counter.Enter();
        try
        {
            return await Task.Run(work);
        }
        finally
        {
            counter.Leave();
        }
    }
}

internal sealed class BackgroundWork
{
    private int _running;

    public bool IsBusy => Volatile.Read(ref _running) > 0;

    public void Enter() => Interlocked.Increment(ref _running);

    public void Leave() => Interlocked.Decrement(ref _running);
}
