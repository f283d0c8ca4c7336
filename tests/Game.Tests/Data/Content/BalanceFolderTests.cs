using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class BalanceFolderTests : IDisposable
{
    private readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();

    public void Dispose() => _folder.Delete(recursive: true);

    private T Read<T>(string json)
    {
        File.WriteAllText(Path.Combine(_folder.FullName, "File.json"), json);
        return new BalanceFolder(_folder.FullName).Read<T>("File");
    }

    [Theory]
    [InlineData("{\n\"Versoin\": \"1.0.0\" }", "Versoin")]
    [InlineData("{\n\"version\": \"1.0.0\" }", "version")]
    [InlineData("{ \"PriceStack\": 1,\n\"PriceStack\": 2 }", "PriceStack")]
    [InlineData("{\n\"Version\": \"new\" }", "Version")]
    [InlineData("{ \"ParcelInfos\": [{\n\"ID\": \"AE45C6FD-3ea2-4ca6-af53-db1bfac3b07d\" }] }", "lower case")]
    [InlineData("{ \"ParcelInfos\": [{\n\"Price\": {} }] }", "Price")]
    public void A_mistake_is_named_with_file_and_line(string json, string name)
    {
        var error = Assert.Throws<InvalidDataException>(() => Read<ParcelInfoCollection>(json));

        Assert.StartsWith("File.json, line 2", error.Message, StringComparison.Ordinal);
        Assert.Contains(name, error.Message, StringComparison.Ordinal);
    }

    [Fact]
    public void What_follows_from_other_values_is_computed()
    {
        var slots = Read<ParcelSlotCollection>("""
            {
              // Four fields, a river below the third.
              "CollectorUnloadPosition": [0, 0, 0],
              "ParcelConfigs": [{}, {}, { "ConstructionTime": "00:05:00" }, {}],
            }
            """);

        Assert.Equal([-5.17f, -10.93f, -16.69f, -25.33f], slots.ParcelConfigs.Select(slot => slot.Position.Y), (a, b) => Math.Abs(a - b) < 0.001f);
        Assert.Equal(3, slots.Get(3)!.ID);
        Assert.Equal(16.69f / 3, slots.AverageDistance(2), 0.001f);
        Assert.Equal(TimeSpan.FromMinutes(5), slots.ParcelConfigs[2].ConstructionTime.timeSpan);
    }
}
