/*
 * Registers with the container how each framework service is made; nothing is built until an
 * entity resolves it. A plain registration gives every resolve a new controller, so its state
 * belongs to one entity. Those marked per scope are shared within a kingdom, and the singleton is
 * kept by the root container across all of them.
 */
using Copperwhistle.Controls.SaveGame.Controller;
using Copperwhistle.Controls.SaveGame.Entities;
using Halcyforge.Controls.Controller;
using Halcyforge.Controls.Entities;
using Tidepebble.Controls.SaveGame.Controller;
using Tidepebble.Controls.SaveGame.Entities;

namespace Halcyforge.Controls;

/// <summary>The services that the framework itself offers.</summary>
public sealed class HalcyforgeControlsBoot : IAPIBoot
{
    public void Boot(IoCContainer container)
    {
        container.Register<IGridService>(() => new GridController());
        container.Register<ICoroutineService>(() => new CoroutineController());
        // Shared, so that the entities of a kingdom join one list of listeners and need one view.
        container.Register<IEngineFocusHelperService>(() => new EngineFocusHelperController()).PerScope();
        container.Register<QueryLayers>(() => new()).PerScope();
        // The constructor's parameters are resolved from the scope that asks, so their types must
        // be registered by then.
        container.Register<IQueryableService, QueryController>();
        container.Register<ISaveGameSourceProviderService>(() => new SaveGameSourceProvider());
        container.Register<ISaveGameProviderService>(() => new SaveGameProvider());
        container.Register<ISaveGamePatcherService>(() => new SaveGamePatcherController());
        container.Register<ISaveGameService>(() => new SaveGameController());
        container.Register<ICameraService>(() => new CameraController());
        container.Register<ICameraSizeService>(() => new CameraSizeController());
        container.Register<IMainCameraService>(() => new MainCameraController()).PerScope();
        container.Register<ISceneService>(() => new SceneController());
        // Begins on the start page and goes on in the kingdom.
        container.Register<IGameProgressLoaderService>(() => new GameProgressLoaderController()).AsSingleton();
    }
}
