/*
 * Runs an entity's jobs through a view on its scene object, which must be created before a job is
 * registered.
 */
using Halcyforge.Controls.Entities;
using Halcyforge.Controls.Views;

namespace Halcyforge.Controls.Controller;

public sealed class CoroutineController : APIController<ICoroutine>, ICoroutineService
{
    private CoroutineView? _view;

    private CoroutineView View => _view ?? throw new InvalidOperationException("The jobs have no place in the scene.");

    public override Task CreateView()
    {
        var place = Owner.AnySceneObject;
        // A view already on that object is reused, so a repeated set-up adds no second one.
        _view = place.Get<CoroutineView>() ?? place.Add(new CoroutineView());
        _view.Tick = Owner.TickTime;
        return Task.CompletedTask;
    }

    public void RegisterJob(float duration, Func<float, bool> callback, Action completed) => View.RegisterJob(duration, callback, completed);

    /// <summary>
    /// Without a duration the longest possible one is passed on.
    /// </summary>
    public void RegisterJob(Func<float, bool> callback, Action completed) => View.RegisterJob(float.MaxValue, callback, completed);

    public void ClearAllJobs() => _view?.ClearAllJobs();

    protected override Task OnEntityDestroy(ICoroutine entity)
    {
        // Jobs are cleared first, while the view is still referenced; afterwards registering
        // throws until a new view is created.
        ClearAllJobs();
        _view.Live()?.DestroyObject();
        _view = null;
        return Task.CompletedTask;
    }
}
