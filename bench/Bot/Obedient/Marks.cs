/*
 * At most once in 45 seconds, taps the research button if its alert is lit, buys up to six of the
 * offers behind it and leaves again; lessons get their turn either way.
 */
namespace Brimvale.Bots.Obedient;

/// <summary>Opens what bears a red mark, and takes what it offers.</summary>
internal sealed class Marks(Hands hands) : IHabit
{
    private const double Pause = 45;
    private const int MostClicks = 6;

    private double _next;

    public bool Act()
    {
        if (Time.Real < _next || UI.instance.Live() is not { } ui) return false;
        _next = Time.Real + Pause;
        // The single bar runs both sides, so research that has acted doesn't keep the lessons from
        // their turn.
        return Research(ui) | hands.Buyer.Lessons();
    }

    private bool Research(UI ui)
    {
        if (!ui.boostResearchButton.Alert.IsActive || !hands.Finger.Tap(ui.boostResearchButton.Button)) return false;
        hands.Finger.Settle();
        if (UI.Layer<BoostResearch>() is not { } laboratory) return true;
        for (var click = 0; click < MostClicks && Click(laboratory); click++) { }
        hands.Buyer.Leave();
        return true;
    }

    private bool Click(BoostResearch laboratory)
    {
        var gold = DataService.data.bankBalance;
        hands.Finger.Tap(laboratory.Tiers.All<BoostResearchItemPanel>().Select(panel => panel.BuyButton.Get<ButtonBase>()).FirstOrDefault(button => button is { enable: true }));
        hands.Finger.Settle();
        // A purse no lighter than before the tap counts as no purchase and ends the loop in
        // Research.
        if (DataService.data.bankBalance >= gold) return false;
        hands.Timeline.Purchase();
        return true;
    }
}
