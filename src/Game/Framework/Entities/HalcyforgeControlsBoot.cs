using Halcyforge.Controls.Controller;
using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls;

/// <summary>The services that the framework itself offers.</summary>
public sealed class HalcyforgeControlsBoot : IAPIBoot
{
    public void Boot(IoCContainer container)
    {
        container.Register<IGridService>(() => new GridController());
        container.Register<ICoroutineService>(() => new CoroutineController());
        container.RegisterSingleton<IEngineFocusHelperService>(() => new EngineFocusHelperController());
        container.Register<IQueryableService>(() => new QueryController());
    }
}
