namespace Brimvale;

/// <summary>What the boss has to say while he waits for the knights.</summary>
public sealed class BossTaunt : Component
{
    private const int Count = 10;

    /// <summary>Whoever comes next says the next: nobody repeats the one before him.</summary>
    private int _next = Runtime.Current.Random.Next(Count);

    public required LabelBox Text { get; init; }

    /// <summary>The tip of the bubble lies on the object's origin.</summary>
    public static SceneObject Build()
    {
        var text = Kit.Paragraph("Text", "", 32).Sized(270);
        var bubble = Kit.Bubble("Bubble", text);
        bubble.Position = new Vector2(0, -70);
        return new SceneObject("BossTaunt", new BossTaunt { Text = text }, bubble) { ChildSpace = Space.Canvas, Active = false };
    }

    public void Show()
    {
        Say("Boss_Taunt" + _next);
        _next = (_next + 1) % Count;
    }

    /// <summary>The knights were too slow.</summary>
    public void Mock(bool wasClose) => Say(wasClose ? "Boss_WonBarely" : "Boss_Won");

    private void Say(string label)
    {
        Text.Text = ContentData.getLabelText(label);
        Motion.Cancel(Object);
        Object.Scale = Vector2.Zero;
        Active = true;
        Object.Resize(1, 0.3f).With(Ease.OutBack);
    }

    public void Hide() => Active = false;

    /// <summary>Nobody hears him where he isn't seen.</summary>
    protected override void OnFrame() => Object.Alpha = CameraDrag.instance.Live() is { SeesBattle: false } ? 0 : 1;
}
