/*
 * Makes and boots entities by their kind. BrimvalePool takes the constructor call from
 * EntityFactories and awaits the new entity's Boot; ControlsPoolableController passes requests
 * made to the service on to its owner.
 */
using Brimvale.Entities;
using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls
{
    /// <summary>Makes every entity but itself and the game's root, and keeps none.</summary>
    public sealed class BrimvalePool : APIModel, IQueryable, IControlsPoolable
    {
        private readonly EntityFactories _factories = Runtime.Current.Services.Get<EntityFactories>();

        public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Pool];

        public override async Task Boot(IReadOnlyList<object> arguments)
        {
            await SetupServices<IQueryableService>();
            await SetupServices<IControlsPoolableService>();
        }

        /// <summary>
        /// Null means either that the kind has no factory or that the start failed; only the
        /// failure is logged. Callers have to check for it, as no exception from making or booting
        /// the entity gets through.
        /// </summary>
        public async Task<IAPIModel?> Create(EntityKind kind, params IReadOnlyList<object> arguments)
        {
            try
            {
                if (_factories[kind] is not { } make) return null;
                var entity = make();
                // Awaited inside the try, so that failures later in Boot are caught too and a
                // half-started entity isn't handed out.
                await entity.Boot(arguments);
                return entity;
            }
            catch (Exception failure)
            {
                Log.Error($"The entity {kind} can't start: {failure.Message}", failure);
                return null;
            }
        }
    }
}

namespace Brimvale.Controller
{
    /// <summary>Leads everybody who looks for a pool to the pool.</summary>
    public sealed class ControlsPoolableController : APIController<IControlsPoolable>, IControlsPoolableService
    {
        public Task<IAPIModel?> Create(EntityKind kind, params IReadOnlyList<object> arguments) => Owner.Create(kind, arguments);
    }
}
