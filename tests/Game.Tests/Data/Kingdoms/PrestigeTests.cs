using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class PrestigeTests
{
    private readonly PrestigeConfigCollection _kingdoms = new()
    {
        PrestigeConfigs = [new() { WorldId = 0 }, new() { WorldId = 1, IsDisabled = true }, new() { WorldId = 2 }],
    };

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 0)]
    [InlineData(2, 2)]
    [InlineData(12, 0)]
    public void The_next_kingdom_is_the_next_enabled_one(int current, int next) =>
        Assert.Equal(next, _kingdoms.GetNextPrestige(current)!.WorldId);

    [Fact]
    public void Tuning_is_taken_over_place_by_place()
    {
        _kingdoms.Patch(new() { PrestigeConfigs = [new() { WorldId = 7, CrownsReward = 3, PrestigeValue = 2, IsDisabled = true }] });

        Assert.Equal([(0, 3, true), (1, 0, true), (2, 0, false)], _kingdoms.PrestigeConfigs.Select(kingdom => (kingdom.WorldId, kingdom.CrownsReward, kingdom.IsDisabled)));
    }

    [Fact]
    public void The_key_s_picture_stays_out_of_saves()
    {
        var json = RecordJson.Write(new PrestigeConfig { UnlockKey = "icons/key-frost", Name = "Frostfell" });

        Assert.DoesNotContain("UnlockKey", json, StringComparison.Ordinal);
        Assert.Contains("Frostfell", json, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(0, 1)]
    [InlineData(2, 3)]
    public void Who_finished_everything_and_began_again_loses_the_old_marks_once(int currentWorld, int entries)
    {
        var progress = new PrestigeDataCollection { PrestigeDatas = [] };
        for (var i = 0; i < 3; i++) progress.Ensure(i).HasPlayed = true;

        progress.Patch(new(1, 0, 0), _kingdoms, currentWorld);
        Assert.Equal(entries, progress.PrestigeDatas.Count);

        progress.Ensure(1).HasPlayed = progress.Ensure(2).HasPlayed = true;
        progress.Patch(new(1, 0, 0), _kingdoms, 0);
        Assert.Equal(3, progress.PrestigeDatas.Count);
    }
}
