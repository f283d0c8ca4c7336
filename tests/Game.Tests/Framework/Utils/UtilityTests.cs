using Halcyforge.Utils;
using Xunit;

namespace Brimvale.Tests;

public class UtilityTests
{
    [Fact]
    public void The_latest_of_the_most_urgent_comes_first()
    {
        var queue = new PriorityQueue<string>();
        queue.Enqueue("A", QueuePriority.low);
        queue.Enqueue("B", QueuePriority.high);
        queue.Enqueue("C", QueuePriority.high);
        Assert.Equal(["C", "B", "A", null], Enumerable.Range(0, 4).Select(_ => queue.Dequeue()));
    }

    [Theory]
    [InlineData("2021-03-04T05:06:07Z", 0)]
    [InlineData("2021-03-04T05:06:07.12Z", 120)]
    [InlineData("2021-03-04T06:06:07.1230000+01:00", 123)]
    public void Dates_of_web_services_are_read(string text, int milliseconds) =>
        Assert.Equal(new DateTime(2021, 3, 4, 5, 6, 7, milliseconds, DateTimeKind.Utc), GeneralUtils.JSToDateTimeUTC(text));
}
