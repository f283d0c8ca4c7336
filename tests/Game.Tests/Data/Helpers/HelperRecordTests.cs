using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class HelperRecordTests
{
    [Fact]
    public void Tips_are_found_by_the_exact_identifier()
    {
        const string levelUp = "baf5e5d1-59f5-4fd2-9a52-1938d3283ed4";
        var tips = new HelpToolTipsPlayerDataCollection { PlayerDataToolTips = [] };
        var tip = tips.Create(levelUp);
        var other = tips.Create("e6833575-0749-46c4-adda-b6e99a74989a");

        Assert.Same(tip, tips.GetByDefinition(levelUp));
        Assert.Null(tips.GetByDefinition(levelUp.ToUpperInvariant()));
        Assert.False(tips.Remove(levelUp));
        Assert.True(tips.Remove(tip.ID));
        Assert.Equal([other], tips.PlayerDataToolTips);
    }

    [Fact]
    public void Ensuring_twice_leaves_one_record()
    {
        var notifications = new LocalPushPlayerDataCollection { LocalPushPlayerDatas = [] };
        Assert.Same(notifications.Ensure(3), notifications.Ensure(3));

        var logins = new LoginDataCollection { LoginDatas = [] };
        Assert.Same(logins.Ensure("facebook"), logins.Ensure("FaceBook"));
    }

    [Fact]
    public void A_drummer_draws_every_value_of_his_lists()
    {
        Chance.Random = new Random(1);
        var drummer = new TrommlerConfig { BoostFactors = [1.5f, 2, 3], Durations = [60, 90] };

        Assert.Equal([1.5f, 2, 3], Draw(drummer.GetRandomBoostFactor));
        Assert.Equal([60, 90], Draw(drummer.GetRandomDuration));

        static IEnumerable<float> Draw(Func<float> next) => Enumerable.Range(0, 100).Select(_ => next()).Distinct().Order();
    }

    [Fact]
    public void A_popup_finds_its_settings_by_their_kind()
    {
        var popups = new PopupCollection { Popups = [new AvailableParcelsPopup(), new GlobalBoostsPopup()] };

        Assert.Same(popups.Popups[1], popups.Get<GlobalBoostsPopup>());
        Assert.Same(popups.Popups[0], popups.Get<PopupConfig>());
        Assert.Null(new PopupCollection { Popups = [] }.Get<GlobalBoostsPopup>());
    }
}
