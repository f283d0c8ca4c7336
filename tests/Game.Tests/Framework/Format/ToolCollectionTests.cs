/*
 * Checks how ToolCollection and CustomUtils turn numbers and times into short texts. Large numbers
 * are cut into groups of three digits, and the count of groups picks the unit: none, k, m and so
 * on, then letter pairs from aa. Doubles are first rounded to whole digits and then written the
 * same way. The constructor resets the device before each case, so that texts from one language
 * test do not reach another.
 */
using Xunit;

namespace Brimvale.Tests;

public class ToolCollectionTests
{
    /// <summary>No language but the one that a test loads.</summary>
    public ToolCollectionTests() => Device.Begin();

    /// <summary>
    /// Decimals are cut, never rounded: 12345 gives 12.34k and 999999 stays below 1m. Both decimals
    /// are written or, when they are zero, none: 1500 gives 1.50k, but 1005 gives 1k.
    /// </summary>
    [Theory]
    [InlineData("999", "999")]
    [InlineData("1005", "1k")]
    [InlineData("1050", "1.05k")]
    [InlineData("1500", "1.50k")]
    [InlineData("12345", "12.34k")]
    [InlineData("999999", "999.99k")]
    [InlineData("25000000", "25m")]
    [InlineData("999999999999999", "999.99t")]
    [InlineData("1230000000000000000", "1.23ab")]
    [InlineData("-1234", "-1.23k")]
    [InlineData("-123", "-.12k")]
    public void Writes_digits_short(string digits, string expected) => Assert.Equal(expected, ToolCollection.GetNumberString(digits));

    /// <summary>
    /// 999.5 becomes 1000 before it is shortened, hence 1k. Infinity reads like the largest double,
    /// about 1.7976e308.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(999.5, "1k")]
    [InlineData(1234.5, "1.23k")]
    [InlineData(1e15, "1aa")]
    [InlineData(1e23, "100ac")]
    [InlineData(-2.5e20, "-.25ac")]
    [InlineData(1e308, "100dt")]
    [InlineData(double.PositiveInfinity, "179.76dt")]
    public void Writes_doubles_short(double number, string expected) => Assert.Equal(expected, ToolCollection.GetNumberString(number));

    /// <summary>
    /// Halves go to the even neighbour: 1234.5 to 1234, 1235.5 to 1236. Large values are written
    /// without an exponent, and digits after the seventeenth become zeros.
    /// </summary>
    [Theory]
    [InlineData(1234.5, "1234")]
    [InlineData(1235.5, "1236")]
    [InlineData(1.5e20, "150000000000000000000")]
    [InlineData(-1.5e20, "-150000000000000000000")]
    [InlineData(1234567890123456768, "1234567890123456800")]
    public void Rounds_doubles_to_digits(double number, string expected) => Assert.Equal(expected, ToolCollection.GetIntStringFromDouble(number));

    /// <summary>A label is written anew only when its text would change.</summary>
    [Theory]
    [InlineData(999.6, 1000, true)]
    [InlineData(1230, 1239.4, true)]
    [InlineData(1239.4, 1239.6, false)]
    [InlineData(1.231e9, 1.239e9, true)]
    [InlineData(1.239e9, 1.24e9, false)]
    [InlineData(123, 123e3, false)]
    public void Knows_which_amounts_read_alike(double one, double other, bool alike)
    {
        Assert.Equal(alike, ToolCollection.ReadsAlike(one, other));
        // Ties the shortcut to the real text: 1239.4 and 1239.6 round to 1239 and 1240, so they
        // read 1.23k and 1.24k.
        Assert.Equal(alike, ToolCollection.GetNumberString(one) == ToolCollection.GetNumberString(other));
    }

    /// <summary>
    /// Pairs start at 6 groups. The first letter runs only from a to y, which makes 25 * 26 = 650
    /// pairs, so yz is 655 and aaa follows at 656.
    /// </summary>
    [Theory]
    [InlineData(1, "")]
    [InlineData(5, "t")]
    [InlineData(6, "aa")]
    [InlineData(31, "az")]
    [InlineData(32, "ba")]
    [InlineData(655, "yz")]
    [InlineData(656, "aaa")]
    [InlineData(682, "aba")]
    public void Names_units(int groups, string expected) => Assert.Equal(expected, ToolCollection.GetUnit(groups));

    /// <summary>
    /// Unlike the short form, this one rounds: 4.867 gives 4.87. Larger gains keep fewer decimals,
    /// and a closing zero is left out.
    /// </summary>
    [Theory]
    [InlineData(0.304, "0.3")]
    [InlineData(4.867, "4.87")]
    [InlineData(99.94, "99.9")]
    [InlineData(1234, "1.23k")]
    public void Small_gains_keep_their_decimals(double gain, string expected) => Assert.Equal(expected, ToolCollection.GetRateString(gain));

    /// <summary>
    /// The first row is 26 hours, 3 minutes and 4 seconds: one form counts the day into the hours,
    /// and the last one drops it.
    /// </summary>
    [Theory]
    [InlineData("1.02:03:04", "1d 02:03", "1d", "1d 2h 3m 4s", "26:03:04", "02:03:04")]
    [InlineData("12:00:00", "12:00:00", "12h", "12h", "12:00:00", "12:00:00")]
    [InlineData("00:05:04", "05:04", "5m", "5m 4s", "00:05:04", "05:04")]
    [InlineData("00:00:05", "05", "05s", "5s", "00:00:05", "05")]
    [InlineData("00:00:00", "00", "00s", "0s", "00:00:00", "00")]
    public void Writes_times(string span, string brief, string briefest, string readable, string hours, string withoutDays)
    {
        var time = TimeSpan.Parse(span, null);
        Assert.Equal(
            [brief, briefest, readable, hours, withoutDays],
            [
                ToolCollection.TimespanToShortString(time), ToolCollection.TimespanToSuperShortString(time), ToolCollection.ToReadableString(time),
                ToolCollection.TimespanToString(time), CustomUtils.SetTimeString((int)time.TotalSeconds),
            ]);
    }

    [Fact]
    public void Writes_decimals_and_units_as_the_language_does()
    {
        using var game = new TestRuntime();
        // The language is set before the content is loaded, so that the German texts are the ones
        // read.
        game.Runtime.Services.Set(new GameLanguage("de"));
        ContentData.loadData();
        // Rates below a thousand take the decimal comma, while shortened numbers keep the point.
        // Days have a singular and a plural.
        Assert.Equal(["1,71", "4.70k", "0,50/s", "11 Tage", "1 Tag 02:00", "1 Tag 2 Std", "0 s", "2,4 s"],
            [
                ToolCollection.GetRateString(1.714), ToolCollection.GetRateString(4700), UI.IncomeText(0.5),
                ToolCollection.TimespanToSuperShortString(TimeSpan.FromDays(11)), ToolCollection.TimespanToShortString(TimeSpan.FromHours(26)),
                ToolCollection.ToReadableString(TimeSpan.FromHours(26)), ToolCollection.ToReadableString(TimeSpan.Zero), ToolCollection.GetSecondsString(2.4),
            ]);
    }

    [Fact]
    public void Leaves_out_unwanted_parts_of_times()
    {
        // With the seconds left out nothing remains of 45 seconds, and the text falls back to 0s.
        Assert.Equal("0s", ToolCollection.ToReadableString(TimeSpan.FromSeconds(45), seconds: false));
        Assert.Equal("1s 005ms", ToolCollection.ToReadableString(TimeSpan.FromMilliseconds(1005), milliseconds: true));
        // Minutes run on past 59 and the fraction is cut: 3725 is 62 * 60 + 5.
        Assert.Equal("62:05", CustomUtils.convertTimeToString("3725.7"));
    }

    [Fact]
    public void Steps_sliders_and_boost_levels()
    {
        Assert.Equal(0.25f, ToolCollection.GetSliderStep(250, 500, 5, 100), 5);
        // Levels go up to the next multiple of 25; one that is already on a step stays there.
        Assert.Equal([0, 25, 25, 50], new[] { 0, 1, 25, 26 }.Select(ToolCollection.GetNextLevelBoostStep));
    }

    [Fact]
    public void Writes_all_digits_in_groups_and_maps_beyond_both_ends()
    {
        Assert.Equal("1.234.567", ToolCollection.BeautifyNumber(1234567));
        // 15 lies one and a half ranges in, so the result is 100 + 1.5 * 100; nothing is clamped.
        Assert.Equal(250, ToolCollection.Remap(15, 0, 10, 100, 200));
    }
}
