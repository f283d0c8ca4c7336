using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>The copy of the save in the player's account; there is none while the player is signed out.</summary>
public sealed class CloudPlayerData : APIModel, IQueryable
{
    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Player];

    public override async Task Boot(IReadOnlyList<object> arguments) => await SetupServices<IQueryableService>();
}
