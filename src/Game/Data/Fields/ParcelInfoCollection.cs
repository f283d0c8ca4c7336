namespace Brimvale.DTO;

public sealed class ParcelInfoCollection
{
    /// <summary>The version of the catalogue that the price belongs to.</summary>
    public SerializableVersion Version { get; set; }

    public List<ParcelInfo> ParcelInfos { get; set; } = null!;

    /// <summary>Gold price of the next card.</summary>
    public double CurrentParcelPrice { get; set; }

    /// <summary>Cards bought since the price last started again.</summary>
    public int PriceStack { get; set; }

    public ParcelInfo? GetDefaultParcel(int slotId, SerializableGuid definitionId) => ParcelInfos.Find(info =>
        info.ParcelDefinitionID == definitionId && info.ParcelSlotId == slotId && !info.IsPurchasedByPlayer);

    /// <summary>The card placed on the slot.</summary>
    public ParcelInfo? Get(int slotId) => ParcelInfos.Find(slotId, static (info, slotId) => info.IsUsed && info.ParcelSlotId == slotId);

    /// <summary>The bought cards that can stand on the slot: those placed there or nowhere.</summary>
    public List<ParcelInfo> GetAllPlayerPurchased(int slotId) =>
        ParcelInfos.FindAll(info => info.IsPurchasedByPlayer && (!info.IsUsed || info.ParcelSlotId == slotId));

    public ParcelInfo CreateParcel()
    {
        var info = new ParcelInfo { ID = SerializableGuid.New(), ParcelSlotId = -1 };
        ParcelInfos.Add(info);
        return info;
    }

    public bool Remove(SerializableGuid id) => ParcelInfos.Find(info => info.ID == id) is { } found && ParcelInfos.Remove(found);

    /// <summary>Starts the price again for a newer catalogue, and after a kingdom change has cleared it.</summary>
    public void Patch(ParcelDefinitionCollection catalogue)
    {
        if (catalogue.Version > Version)
        {
            PriceStack = 0;
            CurrentParcelPrice = catalogue.ParcelGoldPriceStart;
        }
        if (CurrentParcelPrice is not > 0) CurrentParcelPrice = catalogue.ParcelGoldPriceStart;
        Version = catalogue.Version;
    }

    public void Clear()
    {
        ParcelInfos.Clear();
        PriceStack = 0;
        CurrentParcelPrice = 0;
    }
}
