namespace Brimvale.DTO;

/// <summary>A field card that the player owns.</summary>
public sealed class ParcelInfo
{
    public SerializableGuid ID { get; set; }

    /// <summary>-1 while it is placed nowhere.</summary>
    public int ParcelSlotId { get; set; }

    public SerializableGuid ParcelDefinitionID { get; set; }

    /// <summary>Capacity in percent, rolled when the card was made.</summary>
    public float CapacityBoost { get; set; }

    public bool IsUsed { get; set; }
    public bool IsPurchasedByPlayer { get; set; }
    public CurrencyType ParcelPurchasedCurrency { get; set; }
    public double ParcelPurchasedAmount { get; set; }
    public Price Price => new(ParcelPurchasedAmount, ParcelPurchasedCurrency);
}
