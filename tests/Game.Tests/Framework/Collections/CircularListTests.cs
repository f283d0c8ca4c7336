/*
 * Checks that a full CircularList drops its oldest items, reports each through OnOverflow, and can
 * be filled again after Clear.
 */
using Brimvale.Utils;
using Xunit;

namespace Brimvale.Tests;

public class CircularListTests
{
    [Fact]
    public void Keeps_the_latest_and_tells_what_made_room()
    {
        var list = new CircularList<int>(3);
        var gone = new List<int>();
        list.OnOverflow += gone.Add;
        for (var i = 1; i <= 5; i++) list.Add(i);
        Assert.Equal([3, 4, 5], list);
        Assert.Equal([1, 2], gone);
        list.Clear();
        list.Add(6);
        Assert.Equal([6], list);
    }
}
