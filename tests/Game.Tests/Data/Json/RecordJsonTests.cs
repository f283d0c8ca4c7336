using System.Globalization;
using System.Numerics;
using System.Text.Json;
using Xunit;

namespace Brimvale.Tests;

public class RecordJsonTests
{
    private enum Colour { Red, Green, Blue, White }

    private static readonly JsonSerializerOptions compact = new(RecordJson.Options) { WriteIndented = false };

    private sealed class Sample
    {
        public string? Name { get; set; }
        public BigInteger Gold { get; set; }
        public bool Rich => Gold > 1000;
        public int Count = 7;
        public List<int>? Numbers { get; set; }
        public TimeSpan? Bonus { get; set; }
    }

    [Fact]
    public void Fields_stand_before_properties_and_everything_is_written()
    {
        var json = RecordJson.Write(new Sample { Gold = BigInteger.Pow(10, 40), Bonus = TimeSpan.FromSeconds(1.5) });

        Assert.Equal(
            """
            {
              "Count": 7,
              "Name": null,
              "Gold": 10000000000000000000000000000000000000000,
              "Rich": true,
              "Numbers": null,
              "Bonus": "00:00:01.5000000"
            }
            """, json);
        Assert.Equal(BigInteger.Pow(10, 40), RecordJson.Read<Sample>(json).Gold);
    }

    public static TheoryData<object, string> Values => new()
    {
        { 2.0, "2.0" },
        { 0.1f, "0.1" },
        { 1e300, "1E+300" },
        { double.NaN, "\"NaN\"" },
        { float.NegativeInfinity, "\"-Infinity\"" },
        { Colour.White, "3" },
        { BigInteger.Parse("-12", CultureInfo.InvariantCulture), "-12" },
        { (SerializableDatetime)new DateTime(2021, 3, 4, 10, 20, 30, 500, DateTimeKind.Utc), "{\"dateTime\":\"2021-03-04T10:20:30.5Z\",\"IsEmpty\":false}" },
        { new SerializableDatetime(), "{\"dateTime\":\"0001-01-01T00:00:00\",\"IsEmpty\":true}" },
        { (SerializableTimespan)new TimeSpan(1, 2, 0, 0), "{\"timeSpan\":\"1.02:00:00\"}" },
        { new SerializableGuid("a"), "{\"_value\":\"a\",\"Value\":\"a\"}" },
        { new SerializableVersion(1, 2, 3), "{\"Major\":1,\"Minor\":2,\"Build\":3}" },
    };

    [Theory]
    [MemberData(nameof(Values))]
    public void Values_have_their_exact_form_and_come_back(object value, string expected)
    {
        var json = JsonSerializer.Serialize(value, value.GetType(), compact);

        Assert.Equal(expected, json);
        var read = JsonSerializer.Deserialize(json, value.GetType(), RecordJson.Options)!;
        Assert.Equal(json, JsonSerializer.Serialize(read, value.GetType(), compact));
    }

    [Theory]
    [InlineData("\"Gold\": 1.0")]
    [InlineData("\"Gold\": 1E+40")]
    [InlineData("\"Gold\": null")]
    [InlineData("\"Gold\": \"\"")]
    [InlineData("\"Count\": null")]
    public void A_value_that_does_not_fit_fails_the_read(string member) =>
        Assert.Throws<JsonException>(() => RecordJson.Read<Sample>($"{{{member}}}"));

    [Fact]
    public void Keys_match_in_any_case_and_unknown_or_computed_ones_are_skipped()
    {
        var read = RecordJson.Read<Sample>("""{ "GOLD": 5, "Rich": true, "Old": { "a": [1] }, "Numbers": [] }""");

        Assert.Equal(5, read.Gold);
        Assert.False(read.Rich);
        Assert.Empty(read.Numbers!);
    }

    /// <summary>In the background nobody would hear that it failed; the game's first save would only stutter.</summary>
    [Fact]
    public void Each_kind_of_record_in_a_save_can_be_written_and_read_blank()
    {
        RecordJson.Rehearse(typeof(DTO.PlayerData));
        RecordJson.Rehearse(typeof(Part));
        Assert.True(Part.WasWritten);
    }

    private sealed class Part
    {
        public List<Row> Rows { get; set; } = [];

        public static bool WasWritten { get; private set; }

        public sealed class Row
        {
            public int Value
            {
                get
                {
                    WasWritten = true;
                    return 0;
                }
            }
        }
    }

    [Fact]
    public void Identifiers_compare_exactly_with_operators_and_freely_with_equals()
    {
        var id = SerializableGuid.New();
        SerializableGuid upper = id.Value!.ToUpperInvariant();

        Assert.True(id.Equals(upper));
        Assert.False(id == upper);
        Assert.True(new SerializableGuid() == "");
        Assert.True(new SerializableGuid(Guid.Empty.ToString()).IsEmpty());
        Assert.True(new SerializableVersion(1, 10, 0) > new SerializableVersion(1, 9, 5));
        Assert.Equal(default, (DateTime)(SerializableDatetime?)null);
    }
}
