namespace Brimvale;

/// <summary>The running game's one source of chance; whoever starts the game may seed it.</summary>
public static class Chance
{
    private static ref Random? random => ref Device.Current.Chance;

    public static Random Random { get => random ??= new Random(); set => random = value; }
}

public sealed partial class Device
{
    internal Random? Chance;
}
