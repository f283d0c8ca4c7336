/*
 * Glints at one place after another while the routine runs, with a wait of the given seconds
 * between them.
 */
namespace Brimvale;

/// <summary>Lights up here and there on gold.</summary>
public sealed class Glinting(Particles particles, float seconds, params Vector2[] places) : Component
{
    protected override void OnEnabled() => StartRoutine(Glint());

    private IEnumerator<Wait> Glint()
    {
        // Steps of three scatter the lights: five places come in the order 0, 3, 1, 4, 2.
        for (var next = 0; ; next = (next + 3) % places.Length)
        {
            particles.Glint(places[next]);
            yield return Wait.Seconds(seconds);
        }
    }
}
