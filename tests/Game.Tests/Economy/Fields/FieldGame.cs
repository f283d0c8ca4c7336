using Brimvale.DTO;
using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>A new kingdom whose fields work as a test says, without the land around them.</summary>
public sealed class FieldGame : IDisposable
{
    private readonly TestRuntime _runtime = new();

    public FieldGame(string language = "en")
    {
        Runtime.Services.Set(new GameLanguage(language));
        ContentData.loadData();
        var balance = GameContent.Balance;
        GameDataService.GameConfig = balance.GameConfig.ToDTO();
        GameDataService.PlayerData = balance.TemplatePlayerData.ToDTO();
        GameDataService.NewWorldTemplate = balance.TemplateWorld.ToDTO();
        GameDataService.ParcelTemplate = balance.ParcelTemplate.ToDTO();
        DataService.data = GameDataService.CurrentWorld = GameDataService.CreateNewWorld(0, 0);
        DataService.data.turorialState = WorldData.TurorialState.BuyNextTarget;
        DataService.data.bankBalance = DataService.data.superCash = 0;
        DataService.data.ParcelDataCollection.ParcelDatas.Clear();
        ShopPlayerDataService.Config = balance.Shop.ToDTO();
        Runtime.Scenes.Add(ValueLibrary.Build());
        ValueLibrary.Instance!.InitValueLibrary();
        FormulaService.Init();
    }

    public Runtime Runtime => _runtime.Runtime;

    public PlayerWorldData World => DataService.data;

    public PlayerData Player => GameDataService.PlayerData;

    public List<string> Errors => _runtime.Errors;

    public void Wait(double seconds) => _runtime.Wait(seconds);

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

    public void Dispose() => _runtime.Dispose();
}
