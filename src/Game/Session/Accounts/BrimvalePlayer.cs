using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale.Controls;

/// <summary>The player's account with the platform's game services. Signed out, the game is whole.</summary>
public sealed class BrimvalePlayer : APIModel, IQueryable
{
    public static bool IsLoggedInSocial => false;

    public IReadOnlyList<Guid> Layers { get; } = [BrimvaleConstants.Queries.Player];

    public override async Task Boot(IReadOnlyList<object> arguments) => await SetupServices<IQueryableService>();
}
