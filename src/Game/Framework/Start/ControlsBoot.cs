using Brimvale.Controller;
using Brimvale.Controls.Controller;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls;

/// <summary>The services of the game's own entities: shared ones are singletons, the others belong to one entity each.</summary>
public sealed class ControlsBoot : IAPIBoot
{
    public void Boot(IoCContainer container)
    {
        container.RegisterSingleton<IGameDataService>(() => new GameDataController());
        container.RegisterSingleton<IControlsPoolableService>(() => new ControlsPoolableController());
        container.RegisterSingleton<IWorldEventsService>(() => new WorldEventsController());
        container.RegisterSingleton<ISaveGameEventsService>(() => new SaveGameEventsController());
        container.Register<ISaveGameJSONWriterService>(() => new SaveGameWriterController());
        container.Register<IGameFilesMigrationHelperService>(() => new GameFilesMigrationHelperController());
        container.Register<IRemoteConfigService>(() => new RemoteConfigController());
        container.RegisterSingleton<IMainUICanvasService>(() => new MainUICanvasController());
        new BattleBoot().Boot(container);
    }
}
