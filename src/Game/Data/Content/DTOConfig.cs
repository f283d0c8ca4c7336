namespace Brimvale.DTO;

/// <summary>An authored record: each <see cref="ToDTO"/> reads a fresh one, so that nobody changes the original.</summary>
public sealed class DTOConfig<T>(Func<T> read)
{
    public T ToDTO() => read();
}
