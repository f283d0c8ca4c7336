/*
 * Drives a TimerControl through simulated time in a scene, checking its label text and completion
 * count when booted idle and then as a cooldown.
 */
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class TimerControlTests
{
    [Fact]
    public void It_counts_down_only_when_told_to()
    {
        using var game = new TestRuntime();
        var (label, done) = (new Label(), 0);
        var timer = new TimerControl { TimeLabel = label, OnTimerDone = () => done++ };
        game.Runtime.Scenes.Add(new Box("Timer", label, timer));

        timer.Boot(TimeSpan.FromMinutes(1), TimeSpan.FromSeconds(10), autoStart: false, isCooldown: false);
        // Waiting past the 10 seconds proves the timer is idle, not merely slow.
        game.Wait(15);
        Assert.Equal(("10", 0), (label.Text, done));

        timer.Boot(TimeSpan.FromMinutes(1), TimeSpan.FromSeconds(10), autoStart: false, isCooldown: true);
        // 5.5 seconds remain, shown as "06", so the fraction isn't truncated.
        game.Wait(4.5);
        Assert.Equal(("06", 0), (label.Text, done));
        // Total 11.5 seconds passes the 10, yet done fires once.
        game.Wait(7);
        Assert.Equal(1, done);
    }
}
