namespace Brimvale.DTO;

public sealed class ParcelDataCollection
{
    public SerializableVersion Version { get; set; }
    public List<ParcelData> ParcelDatas { get; set; } = null!;

    public ParcelData? Get(int id) => ParcelDatas.Find(id, static (parcel, id) => parcel.id == id);

    public void Add(ParcelData parcel) => ParcelDatas.Add(parcel);

    public ParcelDataCollection Clone() =>
        new() { Version = Version, ParcelDatas = ParcelDatas.ConvertAll(parcel => parcel.Clone()) };
}
