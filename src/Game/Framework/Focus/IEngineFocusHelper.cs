namespace Halcyforge.Controls.Entities;

/// <summary>An entity that hears when the player leaves and comes back.</summary>
public interface IEngineFocusHelper : IAPIEntity<IEngineFocusHelperService>
{
    void OnFocus();

    /// <summary>Runs for each reason: a window that is minimised loses its focus and pauses.</summary>
    void OnPauseOrQuit();
}

public interface IEngineFocusHelperService : IAPIEntityService
{
    void TriggerOnFocus();

    void TriggerOnPauseOrQuit();
}
