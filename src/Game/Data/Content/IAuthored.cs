namespace Brimvale;

/// <summary>
/// A record with values that follow from the others (ids from positions, price tables). They are computed right after it
/// was read from <c>content/balance</c>, its children first; records of saves and remote documents carry theirs.
/// </summary>
public interface IAuthored
{
    void Complete();
}
