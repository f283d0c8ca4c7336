namespace Brimvale;

/// <summary>A sword that drifts off, flies to its target and makes it throb.</summary>
public static class SwordBlast
{
    private const float Radius = 90;

    /// <param name="rest">The target's usual scale.</param>
    public static void Fly(Box screen, Box start, Box target, float rest)
    {
        var random = Runtime.Current.Random;
        var sword = screen.Add(new Box("Sword", new Image("icons/swords")) { Size = new(110), Floats = true });
        screen.ArrangeNow();
        sword.WorldPosition = start.WorldPosition;
        var (sin, cos) = MathF.SinCos(random.NextSingle() * MathF.Tau);
        var aside = sword.Position + new Vector2(sin, cos) * Radius * random.NextSingle();
        var flight = 0.4f + 0.2f * random.NextSingle();
        sword.Move(aside, 0.25f + 0.1f * random.NextSingle()).With(Ease.OutCubic)
            .Then(() => sword.MoveInWorld(target.WorldPosition, flight).With(Ease.InOutSine).Then(() =>
            {
                Throb(target, rest);
                sword.Resize(0, 0.1f).With(Ease.InBack).Then(sword.Destroy);
            }));
    }

    private static void Throb(Box target, float rest)
    {
        Motion.Cancel(target);
        target.Resize(rest + 0.2f, 0.15f).With(Ease.InCubic).Then(() => target.Resize(rest, 0.35f).With(Ease.OutCubic));
    }
}
