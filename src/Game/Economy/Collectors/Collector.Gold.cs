namespace Brimvale;

public sealed partial class Collector
{
    private const int Coins = 12;

    /// <summary>The treasury is heard while the view is above this.</summary>
    private const float Earshot = -9.5f;

    /// <summary>What he carries, by the field that it came from.</summary>
    private readonly List<(ParcelData Field, double Amount)> _load = [];

    /// <summary>Takes what waits at a field, as much as he can still carry. That takes its time.</summary>
    private void LoadMoney(Parcel field)
    {
        var room = Math.Max(0, collectorManager.CapacityOneCollector - credit);
        var amount = Math.Min(room, field.data.credit);
        var seconds = amount > 0 ? (float)(amount / collectorManager.WorkCashPerSecond) : 0;
        Begin(CollectorState.load, seconds);
        if (amount <= 0) return;
        field.OnCollectorEnter(id);
        if (amount < field.data.credit) field.ReduceCredit(amount, seconds);
        else field.ClearBox(seconds);
        _load.Add((field.data, amount));
        ShowLoading(credit, credit + amount, seconds);
        credit += amount;
    }

    private void UnloadMoney()
    {
        if (credit > 0) Pay();
        if (HasManager) StartTrip();
        else Wait();
    }

    private void Pay()
    {
        var view = CameraDrag.instance.Live();
        CoinBlast.SetCoinBlast(Object.WorldPosition + Vector2.UnitY, CoinBlast.CoinType.money, Coins, view is { Y: > Earshot });
        var factor = CollectorManager.GoldIncomeBoostPower;
        finalCredit = (factor == 0 ? 1 : factor) * credit;
        credit = 0;
        _load.Clear();
        DataService.PayInMoney(finalCredit * DataService.GetInviteBonus(1, 2));
        GeneralEventsService.TriggerOnAbholerUnloadingCredits();
        Listener?.OnCollectorUnload(id, finalCredit);
        collectorManager.Listener?.OnCreditsUnload();
    }

    private void Wait()
    {
        Begin(CollectorState.waiting, 0);
        ShowResting(0);
    }

    /// <summary>Lays what he carries back onto its fields' records.</summary>
    internal void PutBack()
    {
        foreach (var (field, amount) in _load) field.credit += amount;
    }
}
