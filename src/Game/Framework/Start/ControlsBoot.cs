/*
 * Tells the container which controller stands behind each service interface of the game's
 * entities. Registrations with PerScope share one controller in the kingdom; the others give each
 * entity its own. BattleBoot adds its registrations to the same container at the end.
 */
using Brimvale.Controller;
using Brimvale.Controls.Controller;
using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls;

/// <summary>The services of the game's own entities: one for the whole kingdom, or one for each entity that asks.</summary>
public sealed class ControlsBoot : IAPIBoot
{
    public void Boot(IoCContainer container)
    {
        // Has to be shared: the controller holds the balance and the save in its fields, and an
        // entity with one of its own would get an exception when it asks for PlayerData.
        container.Register<IGameDataService>(() => new GameDataController()).PerScope();
        container.Register<IControlsPoolableService>(() => new ControlsPoolableController()).PerScope();
        container.Register<IWorldEventsService>(() => new WorldEventsController()).PerScope();
        container.Register<ISaveGameEventsService>(() => new SaveGameEventsController()).PerScope();
        // No PerScope here or in the next two lines, so state in these controllers belongs to a
        // single entity.
        container.Register<ISaveGameJSONWriterService>(() => new SaveGameWriterController());
        container.Register<IGameFilesMigrationHelperService>(() => new GameFilesMigrationHelperController());
        container.Register<IRemoteConfigService>(() => new RemoteConfigController());
        container.Register<IMainUICanvasService>(() => new MainUICanvasController()).PerScope();
        container.Register<ILoginEventsService>(() => new LoginEventsController()).PerScope();
        container.Register<IFacebookLoginService>(() => new FacebookLoginController()).PerScope();
        container.Register<IGetSocialAdapterService>(() => new GetSocialAdapterController()).PerScope();
        container.Register<INativePluginsAdapterService>(() => new NativePluginsAdapterController()).PerScope();
        container.Register<INativePluginsCloudAdapterService>(() => new NativePluginsCloudAdapterController()).PerScope();
        container.Register<IParcelService>(() => new ParcelController());
        container.Register<IParcelBuilderService>(() => new ParcelBuilderController());
        // Shared, unlike the two parcel services above, which are made for each entity.
        container.Register<IParcelEventsService>(() => new ParcelEventsController()).PerScope();
        new BattleBoot().Boot(container);
    }
}
