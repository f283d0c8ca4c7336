/*
 * Declares the entity, view and controllers of a field, mostly as empty types that tie a service
 * to its entity through type parameters. Booting a Parcel resolves its four services one after
 * another and stores each under its interface type. The controllers here add nothing to their base
 * class, which remembers the owner and makes no view.
 */
using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Entities
{
    /// <summary>An entity that stands for a field.</summary>
    public interface IParcel : IAPIEntity<IParcelService, IParcelView>;

    public interface IParcelService : IAPIEntityService;

    public interface IParcelView : IAPIEntityView;

    public interface IParcelBuilder : IAPIEntity<IParcelBuilderService>;

    public interface IParcelBuilderService : IAPIEntityService;

    public interface IParcelEvents : IAPIEntity<IParcelEventsService>;

    public interface IParcelEventsService : IAPIEntityService;
}

namespace Brimvale.Controls
{
    /// <summary>A field among the entities. The fields that are worked stand in the scene; nobody makes one of these yet.</summary>
    public sealed class Parcel : APIModel, IQueryable, IParcel, IGameData, IEngineFocusHelper
    {
        public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.World];

        /// <summary>
        /// The arguments are not read. The order counts twice: services are set up in it and later
        /// released in it. If one can't be resolved, the exception ends the boot and those before
        /// it stay set up.
        /// </summary>
        public override async Task Boot(IReadOnlyList<object> arguments)
        {
            await SetupServices<IQueryableService>();
            await SetupServices<IGameDataService>();
            await SetupServices<IEngineFocusHelperService>();
            await SetupServices<IParcelService>();
        }

        /// <summary>
        /// Required by the focus service, which casts the entity to IEngineFocusHelper; a field
        /// does nothing on either call.
        /// </summary>
        public void OnFocus() { }

        public void OnPauseOrQuit() { }
    }
}

namespace Brimvale.Controls.Views
{
    public sealed class ParcelView : APIViewBehaviour<IParcelService>, IParcelView;
}

namespace Brimvale.Controls.Controller
{
    public sealed class ParcelEventsController : APIController<IParcelEvents>, IParcelEventsService;
}

namespace Brimvale.Controller
{
    public sealed class ParcelController : APIController<IParcel>, IParcelService;

    public sealed class ParcelBuilderController : APIController<IParcelBuilder>, IParcelBuilderService;
}
