namespace Brimvale;

/// <summary>Hears what happens on one field.</summary>
public interface IParcelListener
{
    void OnWorkerStart(int index);

    void OnAddCredits(double amount, int index);

    void OnCreditsCollected();
}

/// <summary>Hears of one collector's trips.</summary>
public interface ICollectorListener
{
    void OnCollectorRun(int id);

    void OnCollectorUnload(int id, double amount);
}

/// <summary>Hears that some collector has paid.</summary>
public interface ICollectorManagerListener
{
    void OnCreditsUnload();
}
