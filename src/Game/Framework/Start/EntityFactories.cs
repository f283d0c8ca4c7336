using Brimvale.Entities;
using Halcyforge;

namespace Brimvale.Controls;

/// <summary>What the pool makes for each kind of entity. Kinds without a line don't take part in the game.</summary>
public sealed class EntityFactories
{
    private readonly Dictionary<EntityKind, Func<IAPIModel>> _factories = new()
    {
        [EntityKind.PlayerData] = () => new PlayerData(),
        [EntityKind.CloudPlayerData] = () => new CloudPlayerData(),
        [EntityKind.BrimvalePlayer] = () => new BrimvalePlayer(),
        [EntityKind.MainUICanvas] = () => new MainUICanvas(),
        [EntityKind.World] = () => new World(),
        [EntityKind.Battlefield] = () => new Battlefield(),
        [EntityKind.Knight] = () => new Knight(),
        [EntityKind.Orks] = () => new Orks(),
        [EntityKind.Boss] = () => new Boss(),
        [EntityKind.Wizard] = () => new Wizard(),
    };

    public Func<IAPIModel>? this[EntityKind kind]
    {
        get => _factories.GetValueOrDefault(kind);
        set => _factories[kind] = value!;
    }
}
