using Brimvale.DTO;
using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>A new kingdom whose fields work as a test says, without the land around them.</summary>
public sealed class FieldGame : IDisposable
{
    private readonly SavedGame _game = new();

    public FieldGame(string language = "en")
    {
        Runtime.Services.Set(new GameLanguage(language));
        ContentData.loadData();
        World.turorialState = WorldData.TurorialState.BuyNextTarget;
        World.ParcelDataCollection.ParcelDatas.Clear();
        _game.Values.InitValueLibrary();
    }

    public Runtime Runtime => _game.Runtime;

    public PlayerWorldData World => DataService.data;

    public PlayerData Player => GameDataService.PlayerData;

    public List<string> Errors => _game.Errors;

    public void Wait(double seconds) => _game.Play(seconds);

    /// <summary>A field that costs and yields so.</summary>
    public Parcel Field(double price, double growth, double work, double walk, int levelCount, float upgrade = 0.5f, int id = 0)
    {
        FormulaService.Init(new FormulaContext { FeldCapacityUpgradeIncrease = upgrade });
        GameDataService.GameConfig.FormulaCollection.FormulaExtensions.Parcels[id] = new()
        {
            ID = id, PriceStart = price, PriceIncrease = growth, CapacityStart = 2 * (work + walk), Productivity = 2, WorkerLoadTime = work, WorkerWalkTime = walk,
        };
        var record = GameDataService.CreateNewParcel(id);
        (record.levelCount, record.parcelState) = (levelCount, ParcelData.ParcelState.active);
        return Place(record, true);
    }

    public Parcel Place(ParcelData record, bool isInit)
    {
        World.ParcelDataCollection.Add(record);
        var field = Runtime.Scenes.Add(Parcel.Build()).Get<Parcel>()!;
        field.Init(record, isInit);
        return field;
    }

    public void Dispose() => _game.Dispose();
}
