namespace Halcyforge.Controls.Entities;

/// <summary>An entity that has work done again and again, such as saving.</summary>
public interface ICoroutine : IAPIEntity<ICoroutineService>
{
    /// <summary>Carries the entity's jobs and is destroyed with them: an object of its own.</summary>
    SceneObject AnySceneObject { get; }

    /// <summary>Game seconds between two ticks; 0 means every frame.</summary>
    float TickTime { get; }
}

public interface ICoroutineService : IAPIEntityService
{
    /// <summary>Calls back at each tick with the part of the duration that is over, until the duration ends or the answer is true.</summary>
    void RegisterJob(float duration, Func<float, bool> callback, Action completed);

    /// <summary>Calls back at each tick until the answer is true.</summary>
    void RegisterJob(Func<float, bool> callback, Action completed);

    void ClearAllJobs();
}
