namespace Halcyforge;

/// <summary>A thing of the game that can be started: the player's data, the world, a knight …</summary>
public interface IAPIModel
{
    EntityServices Services { get; }

    /// <summary>Each kind of entity defines what its arguments mean.</summary>
    Task Boot(IReadOnlyList<object> arguments);

    Task Destroy();
}

/// <summary>One thing that an entity is capable of, through the service it needs for that.</summary>
public interface IAPIEntity<TService> : IAPIModel where TService : class, IAPIEntityService
{
    /// <exception cref="InvalidOperationException">The service isn't set up, or not any more.</exception>
    TService Service => Services.Get<TService>();
}

/// <summary>A capability that also shows something.</summary>
public interface IAPIEntity<TService, TView> : IAPIEntity<TService> where TService : class, IAPIEntityService where TView : class, IAPIEntityView
{
    TView? View { get => Services.Find<TView>(); set => Services.Set(value); }
}

public interface IAPIEntityService;

public interface IAPIEntityView;
