namespace Brimvale;

/// <summary>Carries a caught thief to the prison: out of the field, with a jump onto the road, and up to the gate.</summary>
public sealed class Thief : Component
{
    private const float Size = 0.62f;
    /// <summary>Until the robber is tied up.</summary>
    private const float ArrestSeconds = 0.4f;
    private const float FieldSeconds = 1;
    private const float JumpSeconds = 0.3f;
    private const float LandSeconds = 0.2f;
    private const float EnterSeconds = 0.6f;

    public Figure Figure { get; } = new("runner");

    public Thief() => Figure.Size = Size / Figure.SizeInPlay;

    public void Boot(ThiefMovement way)
    {
        Motion.Cancel(Object);
        (Object.Position, Object.Alpha, Object.Scale) = (way.Origin, 1, Vector2.Zero);
        Active = true;
        Figure.Skin = "runner";
        Figure.Play("walk");
        Object.Resize(1, LandSeconds).With(Ease.OutBack).After(ArrestSeconds);
        Object.Move(way.OutOfField, FieldSeconds).With(Ease.InCubic).After(ArrestSeconds).Then(() =>
            Object.Move(way.JumpHeight, JumpSeconds).With(Ease.OutCubic).Then(() =>
                Object.Move(way.OnRoad, LandSeconds).With(Ease.InCubic).Then(() => Walk(way))));
    }

    private void Walk(ThiefMovement way)
    {
        Figure.Skin = "runner-back";
        var seconds = Vector2.Distance(way.OnRoad, way.Target) / GameDataService.GameConfig.PrisonConfig.BaseSpeed;
        Object.Move(way.Target, seconds).Then(() =>
        {
            Figure.Play("idle");
            World.instance.PrisonControl.OnPrisonEnter(Enter);
        });
    }

    /// <summary>The gate is open: he grows small in the dark behind it.</summary>
    private void Enter()
    {
        Figure.Play("walk");
        Object.Move(Object.Position + new Vector2(0, 0.55f), EnterSeconds);
        Object.Resize(0.5f, EnterSeconds);
        Object.Fade(0, EnterSeconds).With(Ease.InQuad).Then(() => ThiefService.OnThiefEntersPrison(Object));
    }
}
