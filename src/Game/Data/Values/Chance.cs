namespace Brimvale;

/// <summary>Chance for the rules of the running game; whoever starts the game may seed it. Decoration takes the engine's.</summary>
public static class Chance
{
    private static ref Random? random => ref Device.Current.Chance;

    public static Random Random { get => random ??= new Random(); set => random = value; }
}

public sealed partial class Device
{
    internal Random? Chance;
}
