using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class DrummerTests
{
    private const string Product = "TrommlerSupport";

    private static DateTime Now => TimeService.Current.UTCTime;

    private static CollectorManager Collectors => World.instance.collectorManager;

    /// <summary>Both drum for 300 s, twice as well, and rest for 300 s.</summary>
    private static void Prepare()
    {
        foreach (var drummer in GameDataService.GameConfig.TrommlerConfigCollection.TrommlerConfigs)
            (drummer.BoostFactors, drummer.Durations, drummer.CooldownTime) = ([2], [300], 300);
    }

    [Fact]
    public void The_left_drummers_round_goes_on_while_the_game_is_closed()
    {
        var folder = Directory.CreateTempSubdirectory("brimvale-").FullName;
        DateTime begin = default;
        double capacity = 0;
        GameHost.Play(game =>
        {
            game.Enter();
            Prepare();
            capacity = Collectors.CapacityOneCollector;
            ShopPlayerDataService.OnItemPurchased(Product, true, freePurchase: true);
            game.Wait(1);

            game.Tap("CollectorTrommler/Booster");
            begin = Now;
            game.Wait(60);
            Assert.Equal(2 * capacity, Collectors.CapacityOneCollector);
            game.Runtime.Quit();
        }, new HostOptions { DataFolder = folder, Seed = 1 });

        GameHost.Play(game =>
        {
            game.Enter();
            Prepare();
            var drummer = TrommlerDataService.GetTrommlerById(TrommlerDataService.Left)!;
            Until(160);
            Assert.Equal(140, TrommlerDataService.GetTrommlerWorkingTime(drummer), 0.3);
            Assert.Equal(2 * capacity, Collectors.CapacityOneCollector);
            Until(301);
            Assert.Equal(capacity, Collectors.CapacityOneCollector);

            Until(598);
            game.Tap("CollectorTrommler/Booster");
            game.Wait(0.5);
            Assert.IsType<PopupTrommler>(UI.currentPopup);
            game.Key("Escape");
            Until(601);
            game.Tap("CollectorTrommler/Booster");
            game.Wait(0.5);
            Assert.Equal(2 * capacity, Collectors.CapacityOneCollector);

            void Until(double seconds) => game.Wait((begin - Now).TotalSeconds + seconds);
        }, new HostOptions { DataFolder = folder, Seed = 1, Clock = begin + TimeSpan.FromSeconds(140) });
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_right_drummer_walks_to_a_field_and_leaves_it_as_it_was() => Kingdom.Play(game =>
    {
        Prepare();
        var field = World.instance.parcelList[0];
        var income = field.CashPerSecondTotal();
        ShopPlayerDataService.OnItemPurchased(Product, true, freePurchase: true);
        game.Wait(1);
        var drummer = World.instance.Object.GetInChildren<Trommler>()!;
        var home = drummer.Position;

        drummer.Work();
        game.Wait(0.1);
        Assert.Equal(income, field.CashPerSecondTotal());
        game.WaitUntil(() => drummer.trommlerState == TrommlerState.load, "he is at the field");
        game.Wait(0.1);
        Assert.Equal(2 * income, field.CashPerSecondTotal());

        // Another kind of field takes its place.
        var slot = ParcelService.GetParcelSlot(0)!;
        ParcelService.UseParcel(ParcelService.GenerateNewParcel(default, ignorePrice: true, null)!, slot);
        ParcelService.TriggerRerenderParcels(slot);
        game.Wait(0.5);
        var next = World.instance.parcelList.Single();
        Assert.NotSame(field, next);
        Assert.Equal(2, next.data.CapacityBooster);

        game.Away(400);
        game.WaitUntil(() => drummer.trommlerState == TrommlerState.wait, "he is home again");
        Assert.Equal(1, next.data.CapacityBooster);
        Assert.Equal(home, drummer.Position);
        // He has rested since his work ended, 100 s ago at least.
        Assert.InRange(TrommlerDataService.GetTrommlerRestTime(drummer.Record!), 150, 200);
    });

    [Fact]
    public void Diamonds_end_a_rest_and_he_keeps_to_what_the_popup_says() => Kingdom.Play(game =>
    {
        ShopPlayerDataService.OnItemPurchased(Product, true, freePurchase: true);
        game.Wait(1);
        var drummer = TrommlerDataService.GetTrommlerById(TrommlerDataService.Left)!;
        game.Tap("CollectorTrommler/Booster");
        game.Wait(125);
        Assert.Equal(TrommlerState.cooldown, drummer.TrommlerState);

        game.Tap("CollectorTrommler/Booster");
        game.Wait(0.5);
        var (duration, factor) = (drummer.Duration, drummer.BoostFactor);
        DataService.data.superCash = 4;
        game.Tap("PopupTrommler/Panel/Content/Pay");
        game.Wait(0.5);
        Assert.Equal(TrommlerState.cooldown, drummer.TrommlerState);
        DataService.data.superCash = 10;
        game.Tap("PopupTrommler/Panel/Content/Pay");
        game.Wait(0.5);
        Assert.Equal((TrommlerState.active, duration, factor), (drummer.TrommlerState, drummer.Duration, drummer.BoostFactor));
        Assert.Equal(5, (int)DataService.data.superCash);
        Assert.False(UI.IsAnyPopupOpen);
    });

    [Fact]
    public void Each_kind_of_field_is_as_likely_as_the_others()
    {
        using var save = new SavedGame();
        Chance.Random = new Random(1);
        string[] kinds = ["wheat", "Wheat", "WHEAT", "stone", "sand"];
        for (var id = 0; id < kinds.Length; id++)
            save.World.ParcelDataCollection.Add(new ParcelData { id = id, slotName = kinds[id], parcelState = id == 4 ? ParcelData.ParcelState.construction : ParcelData.ParcelState.active });

        var drawn = Enumerable.Range(0, 400).Select(_ =>
        {
            var drummer = new TrommlerPlayerData { AllowedToShuffleWorkData = true };
            TrommlerDataService.UpdateTrommlerWorkData(drummer);
            return drummer.ParcelId;
        }).CountBy(id => id).ToDictionary();

        Assert.Equal([0, 1, 2, 3], drawn.Keys.Order());
        Assert.InRange(drawn[3], 160, 240);
    }
}
