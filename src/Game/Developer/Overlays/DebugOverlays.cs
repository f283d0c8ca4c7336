namespace Brimvale.Developer;

/// <summary>Hangs live figures over fields, collectors and the battle, and takes them away again. They only look.</summary>
public sealed class DebugOverlays
{
    private readonly List<Measure> _measures = [];
    private BattlefieldDebug? _battle;
    private World? _world;

    public bool AreShown => _world != null;

    /// <summary>New fields and collectors get theirs, and so does the next kingdom.</summary>
    public void Follow()
    {
        if (!AreShown || !World.Exists) return;
        var world = World.instance;
        if (world != _world || _measures.Count != world.parcelList.Count + world.collectorManager.collectorList.Count + 1 || _measures.Exists(static item => item.IsDestroyed))
            EnableDebugInformation();
    }

    public void EnableDebugInformation()
    {
        DisableAll();
        var world = _world = World.instance;
        ParcelDebug? previous = null;
        foreach (var field in world.parcelList) _measures.Add(previous = Measure.HangOn(new ParcelDebug(field, previous), field.Object, new Vector2(0, -330)));
        var collectors = world.collectorManager.collectorList.ConvertAll(collector => Measure.HangOn(new AbholerDebug(collector), collector.Object, new Vector2(0, -190)));
        _measures.AddRange(collectors);
        _measures.Add(Measure.HangOn(new AllCollectorDebug(world.collectorManager, collectors), world.collectorManager.Object, new Vector2(0, -260)));
        _battle = new BattlefieldDebug();
        _ = _battle.Boot([]);
    }

    public void DisableAll()
    {
        foreach (var measure in _measures)
            if (!measure.IsDestroyed) measure.DestroyObject();
        _measures.Clear();
        // The battle of a kingdom that was left has taken its own along.
        if (_world.Live() != null) _ = _battle?.Destroy();
        (_battle, _world) = (null, null);
    }
}
