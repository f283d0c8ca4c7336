using Halcyforge;

namespace Brimvale.Entities;

/// <summary>What a knight's figure is told to do.</summary>
public interface IKnightStateView : IAPIEntityView
{
    /// <summary>From one blow to the next.</summary>
    float BlowSeconds => 0.8f;

    void Setup(IKnightStateService service);

    /// <summary>The knight is hired: he stands where his empty place was.</summary>
    void Show();

    /// <summary>Comes each frame while an enemy is near.</summary>
    void StartFight();

    /// <summary>Comes each frame while nobody is near.</summary>
    void StopFight();

    void Win();

    /// <summary>Research has changed how fast knights swing.</summary>
    void RefreshAnimation();
}

/// <summary>Leads the figure of one knight.</summary>
public interface IKnightStateService : IAPIEntityService
{
    void UnlockKnight();

    void StartFighting();

    void StopFighting();

    void Win();

    /// <summary>The figure's blow lands: the enemy before it feels it. The damage itself is the fight's business.</summary>
    void OnHit();

    /// <summary>The player tapped the place of a knight who isn't hired yet.</summary>
    void OnEmptyKnightClicked();
}
