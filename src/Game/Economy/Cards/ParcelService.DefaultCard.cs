namespace Brimvale;

public static partial class ParcelService
{
    /// <summary>The slot's free card, made when it is first asked for.</summary>
    public static ParcelInfo PatchParcel(ParcelSlot slot)
    {
        if (GetDefaultParcel(slot) is { } known) return known;
        var isFree = GetParcelAt(slot) == null;
        var kind = GetDefaultParcelDefinition()!;
        var card = GenerateNewParcel(Price.Empty, ignorePrice: true, kind)!;
        (card.ParcelSlotId, card.IsUsed, card.IsPurchasedByPlayer) = (slot.ID, isFree, false);
        card.CapacityBoost = kind.MaxCapa;
        return card;
    }
}
