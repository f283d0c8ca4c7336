using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public sealed class BarTests : IDisposable
{
    private readonly TestRuntime _game = new();
    private int _finished;

    [Fact]
    public void A_work_bar_fills_in_its_time_and_finishes_after_the_delay()
    {
        var (bar, percent) = (new ProgressBar(), 0f);
        _game.Runtime.Scenes.Add(new SceneObject("Bar", bar));
        bar.StartProgress(2, true, () => _finished++, value => percent = value, 0.5f);
        _game.Wait(1);
        Assert.Equal(50, percent, 3f);
        _game.Wait(1.2);
        Assert.Equal((100, 0), (percent, _finished));
        _game.Wait(0.5);
        Assert.Equal(1, _finished);
    }

    [Theory]
    [InlineData(150, false, 1, 1)]
    [InlineData(80, true, 0.8f, 1)]
    [InlineData(80, false, 0.8f, 0)]
    public void A_level_bar_celebrates_a_full_segment(float percent, bool isComplete, float value, int celebrations)
    {
        var level = new LevelProgressBar();
        var bar = Kit.Bar("Bar", Hue.Blue, level);
        _game.Runtime.Scenes.Add(bar);
        level.TweenToValue(percent, () => _finished++, isComplete);
        _game.Wait(1);
        Assert.Equal((value, celebrations), (bar.Value, _finished));
    }

    [Fact]
    public void A_price_in_diamonds_sinks_to_one_at_least()
    {
        DataService.data = new();
        var button = new SuperCashButton();
        _game.Runtime.Scenes.Add(Kit.PriceButton("Buy", "", "icons/diamond", "", button));
        foreach (var (price, left) in new[] { (1, 1), (9, 4) })
        {
            button.SetPriceLabel(price);
            button.UpdatePrice(50);
            Assert.Equal(left, button.currentPrice);
        }
    }

    public void Dispose() => _game.Dispose();
}
