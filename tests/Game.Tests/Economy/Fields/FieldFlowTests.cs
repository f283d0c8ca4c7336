using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class FieldFlowTests
{
    [Fact]
    public void Wheat_becomes_gold_gold_buys_levels_and_a_manager() => Kingdom.Play(game =>
    {
        var world = DataService.data;
        var field = World.instance.parcelList[0];
        world.turorialState = WorldData.TurorialState.BuyNextTarget;
        game.Tap("Worker0");
        game.WaitUntil(() => field.data.credit > 0, "the worker is back", 8);
        Assert.Equal(field.GetYield(0), field.data.credit, 6);

        world.bankBalance = 1_000_000;
        News.Tell();
        game.Tap("Parcel0/Buttons/ButtonLevelUp");
        game.Wait(1);
        game.Tap("PopupParcel/Panel/Content/Confirm");
        game.Wait(0.5);
        Assert.Equal(3, field.data.levelCount);
        game.Tap("PopupParcel/Panel/Close");
        game.Wait(0.5);

        game.Tap("Parcel0/Content/Manager");
        game.Wait(1);
        game.Tap("PopupManager/Panel/Content/Hire");
        game.Wait(0.5);
        Assert.True(field.data.hasManager);
        game.Wait(20);
        Assert.True(field.data.credit > 2 * field.GetYield(0));
        Assert.True(field.booster.Active);
    });

    [Fact]
    public void A_won_field_is_built_while_the_player_is_away() => Kingdom.Play(game =>
    {
        Kingdom.Win();
        game.Wait(0.5);
        var field = World.instance.parcelList[1];
        // Research changes building times while the wall still stands before the field.
        field.Refresh();
        game.Away(3600);
        Assert.False(field.Active);
        field.SpawnParcel();
        Assert.Equal(ParcelData.ParcelState.construction, field.data.parcelState);
        game.Away(3600);
        game.Wait(2);
        Assert.Equal(ParcelData.ParcelState.available, field.data.parcelState);
        field.OpenParcel();
        game.Wait(2);
        Assert.True(field.isAvailable);
    });

    [Fact]
    public void Busy_fields_leave_no_garbage() => Kingdom.Play(game =>
    {
        for (var i = 0; i < 17; i++) Kingdom.AddField();
        foreach (var field in World.instance.parcelList)
        {
            field.LevelUp(200);
            field.AddNewWorker();
            field.ActivateManager();
        }
        game.Wait(20);
        var frames = new List<long>();
        for (var i = 0; i < 301; i++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            game.Wait(game.Step);
            frames.Add(GC.GetAllocatedBytesForCurrentThread() - before);
        }
        frames.Sort();
        // Only frames in which somebody sets off or comes home may allocate.
        Assert.Equal(0, frames[200]);
    });
}
