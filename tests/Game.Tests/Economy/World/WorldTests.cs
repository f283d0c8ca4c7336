/*
 * Checks how the kingdom grows field by field and that it survives a restart. Kingdom.Win stands
 * in for a victory: it creates the next field behind the wall, and tapping DeleteWall then clears
 * the way. Every third field also opens a region, with a river and one more felled tree.
 */
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class WorldTests
{
    /// <summary>
    /// Read anew on each use, so checks after a restart see the data of the reopened game.
    /// </summary>
    private static PlayerWorldData Data => DataService.data;

    [Fact]
    public void A_new_kingdom_has_one_field_that_is_worked() => Kingdom.Play(_ =>
    {
        var field = Assert.Single(World.instance.parcelList);
        Assert.Same(Data.firstParcelData, field.data);
        Assert.Equal((0, -5.17f, ParcelData.ParcelState.active), (field.data.id, field.data.yPos, field.data.parcelState));
        Assert.Equal(-5.17f, Data.obstaclePosition);
        Assert.Null(ParcelService.GetConstructionData(0));
    });

    [Fact]
    public void The_wall_gives_way_to_each_new_field_and_a_river_to_each_new_region() => Kingdom.Play(game =>
    {
        var world = World.instance;
        for (var id = 1; id <= 3; id++)
        {
            // Counted before the victory, so that all trees felled on the way to this field are
            // included.
            var trees = world.forest.trees.Count;
            var isRegion = id == 3;
            Kingdom.Win();
            Assert.Equal(isRegion, world.currentRiver != null);
            // A fighter is bought while the wall waits: the player can still tear it down.
            world.obstacle.Init();
            // Brings the wall into view so that its button can be tapped.
            CameraDrag.instance!.JumpToPosition(world.obstacle.Position.Y);
            game.Wait(0.5);
            game.Tap("DeleteWall");
            game.Wait(5);

            Assert.Equal(Data.ParcelDataCollection.ParcelDatas[id].yPos, world.obstacle.Position.Y);
            Assert.Equal(isRegion ? 3 : 2, trees - world.forest.trees.Count);
            Assert.Equal(ParcelData.ParcelState.construction, world.currentParcel!.data.parcelState);
            Assert.Equal(isRegion, world.regionHolder.Find("River3") is { Active: true });
        }
        // Two ordinary fields and one region: 2 + 2 + 3.
        Assert.Equal(7, Data.deletedTrees);
    });

    [Fact]
    public void A_kingdom_comes_back_as_it_was_left() => Kingdom.Restart(game =>
    {
        // Fields 3 and 6 open regions, so the trees felled are twice 2 + 2 + 3, which is 14.
        for (var i = 0; i < 6; i++) Kingdom.Win();
    }, TimeSpan.Zero, game =>
    {
        var world = World.instance;
        Assert.Equal(Enumerable.Range(0, 7), world.parcelList.Select(field => field.data.id));
        Assert.Equal(["River6", "River3"], world.regionHolder.Children.Select(child => child.Name).Where(name => name.StartsWith("River")));
        Assert.Equal(Data.ParcelDataCollection.ParcelDatas[6].yPos, world.obstacle.Position.Y);
        Assert.Equal(14, Data.deletedTrees);
        Assert.Equal(48 - 14, world.forest.trees.Count);
    });
}
