namespace Brimvale.DTO;

/// <summary>A chest that belongs to the player and waits to be opened.</summary>
public sealed class UnopenedChest
{
    public Price Content { get; set; }
    public ChestSkin Skin { get; set; }
}
