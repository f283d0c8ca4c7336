namespace Brimvale;

/// <summary>Who has the films and shows them. A film that was rewarded still closes.</summary>
public abstract class FilmProvider
{
    public event Action<string>? Rewarded;

    public event Action? Closed;

    public event Action<string>? Failed;

    /// <summary>A film could start now.</summary>
    public abstract bool IsReady { get; }

    /// <summary>The films come over the network.</summary>
    public virtual bool NeedsNetwork => false;

    public abstract void Show(string placement);

    protected void Reward(string placement) => Rewarded?.Invoke(placement);

    protected void Close() => Closed?.Invoke();

    protected void Fail(string error) => Failed?.Invoke(error);
}
