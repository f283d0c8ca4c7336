/*
 * Collects the entities that set up the focus service and passes the engine's events on to them.
 * The first set-up puts a view into the scene; the view calls the two trigger methods, and these
 * go through the list. An entity joins before the view is made and leaves when it is destroyed.
 */
using Brimvale;
using Halcyforge.Controls.Entities;
using Halcyforge.Controls.Views;

namespace Halcyforge.Controls.Controller;

/// <summary>Hands focus, pause and quit on to all entities that want them, in the order of their set-up.</summary>
public sealed class EngineFocusHelperController : APIController<IEngineFocusHelper>, IEngineFocusHelperService
{
    private readonly List<IEngineFocusHelper> _listeners = [];
    private EngineFocusHelperView? _view;

    /// <summary>The save must stay as it is until the game ends.</summary>
    public static bool SuppressEvents
    {
        get => Session.Current.SuppressesEvents;
        set => Session.Current.SuppressesEvents = value;
    }

    public override Task CreateView()
    {
        // Runs for each entity, so a view that is still alive is kept; one that is gone is
        // replaced.
        if (_view.Live() == null)
        {
            _view = new EngineFocusHelperView();
            // Comes before the view enters the scene, since its events need the service and would
            // throw without it.
            _view.Setup(this);
            Runtime.Current.Scenes.Add(new SceneObject("EngineFocusHelper", _view));
        }
        return Task.CompletedTask;
    }

    public void TriggerOnFocus() => Trigger(nameof(TriggerOnFocus), static listener => listener.OnFocus());

    public void TriggerOnPauseOrQuit() => Trigger(nameof(TriggerOnPauseOrQuit), static listener => listener.OnPauseOrQuit());

    /// <summary>
    /// No check for duplicates: an entity set up twice hears everything twice, and each release
    /// takes out one entry.
    /// </summary>
    protected override void OnEntityCreated(IEngineFocusHelper entity) => _listeners.Add(entity);

    protected override Task OnEntityDestroy(IEngineFocusHelper entity)
    {
        _listeners.Remove(entity);
        return Task.CompletedTask;
    }

    private void Trigger(string what, Action<IEngineFocusHelper> tell)
    {
        if (SuppressEvents || _listeners.Count == 0) return;
        Log.Info(what);
        // Goes through a copy, because a listener may add or remove entities while it is told,
        // which would break a loop over the list itself.
        foreach (var listener in _listeners.ToArray()) Guard.Run(listener, tell);
    }
}
