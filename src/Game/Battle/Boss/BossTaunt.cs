namespace Brimvale;

/// <summary>What the boss has to say while he waits for the knights.</summary>
public sealed class BossTaunt : Component
{
    private const int Count = 5;

    public required LabelBox Text { get; init; }

    /// <summary>The tip of the bubble lies on the object's origin.</summary>
    public static SceneObject Build()
    {
        var text = Kit.Paragraph("Text", "", 32).Sized(270);
        var bubble = Kit.Bubble("Bubble", text);
        bubble.Position = new Vector2(0, -70);
        return new SceneObject("BossTaunt", new BossTaunt { Text = text }, bubble) { ChildSpace = Space.Canvas, Active = false };
    }

    public void Show() => Say("Boss_Taunt" + Runtime.Current.Random.Next(Count));

    /// <summary>The knights were too slow.</summary>
    public void Mock() => Say("Boss_Won");

    private void Say(string label)
    {
        Text.Text = ContentData.getLabelText(label);
        Motion.Cancel(Object);
        Object.Scale = Vector2.Zero;
        Active = true;
        Object.Resize(1, 0.3f).With(Ease.OutBack);
    }

    public void Hide() => Active = false;
}
