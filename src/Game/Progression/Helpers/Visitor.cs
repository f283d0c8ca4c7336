using SkiaSharp;

namespace Brimvale;

/// <summary>Turns up when his time has come and the moment is good, and goes when he is tapped.</summary>
public abstract class Visitor : Component, IPointerTarget
{
    /// <summary>Stands in the kingdom and can be tapped.</summary>
    public bool IsHere { get; protected set; }

    /// <summary>What can be touched of him, in design pixels.</summary>
    protected abstract SKRect Body { get; }

    Vector2 IPointerTarget.Centre => new(Body.MidX, Body.MidY);

    protected override void OnEnabled() => StartRoutine(Watch());

    public bool Contains(Vector2 point) => IsHere && Body.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        if (!IsHere || UI.pressUIElement || !UI.IsGameFree) return;
        IsHere = false;
        Visits.Left();
        OnTapped();
    }

    /// <summary>Asked each second while he is away and could come.</summary>
    protected abstract bool WantsToCome();

    protected abstract void Come();

    protected abstract void OnTapped();

    /// <summary>His popup waits until another one is closed, so that nobody is tapped in vain.</summary>
    protected void OpenWhenFree(Action open) => StartRoutine(WaitForFreeGame(open));

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            if (IsHere || !Visits.MayCome || !WantsToCome()) continue;
            IsHere = true;
            Visits.Came();
            Come();
        }
    }

    private static IEnumerator<Wait> WaitForFreeGame(Action open)
    {
        yield return Wait.Until(static () => UI.IsGameFree);
        open();
    }
}
