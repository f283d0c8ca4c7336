namespace Brimvale;

/// <summary>The running game's one source of chance; whoever starts the game may seed it.</summary>
public static class Chance
{
    [ThreadStatic]
    private static Random? random;

    public static Random Random { get => random ??= new Random(); set => random = value; }
}
