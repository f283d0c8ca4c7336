using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class PrestigeServiceTests : IDisposable
{
    private readonly SavedGame _game = new();

    public void Dispose() => _game.Dispose();

    [Theory]
    [InlineData("", 0, 1, false)]
    [InlineData("1", 0, 2, false)]
    [InlineData("", 2, 2, true)]
    [InlineData("2", 1, 1, true)]
    public void Disabled_kingdoms_are_passed_over(string disabled, int current, int next, bool isLast)
    {
        _game.Config.PrestigeConfigCollection.PrestigeConfigs =
        [
            .. Enumerable.Range(0, 3).Select(id => new PrestigeConfig { WorldId = id, Index = id, NeededIdleCash = 100, IsDisabled = disabled == $"{id}" }),
        ];
        _game.Player.KingdomId = _game.Player.PrestigeIndex = current;
        for (var id = 0; id < 3; id++) _game.Player.PrestigeDataCollection.Ensure(id).HasKey = true;

        Assert.Equal((next, isLast, !isLast), (PrestigeService.GetNext()!.WorldId, PrestigeService.IsLastWorld(), PrestigeService.HasKeyForNextPrestige()));
        _game.Player.PrestigeDataCollection.Ensure(next).HasKey = false;
        Assert.False(PrestigeService.HasKeyForNextPrestige());
    }
}
