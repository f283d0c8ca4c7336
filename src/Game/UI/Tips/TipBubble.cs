namespace Brimvale;

/// <summary>A white bubble with a tip for the player. A tap sends it away.</summary>
public static class TipBubble
{
    /// <param name="text">What it says.</param>
    /// <param name="tip">Where on the bubble its point is: (0.5, 1) is below its middle. The point lies on the object that holds the bubble.</param>
    /// <param name="tapped">After it has gone.</param>
    public static Column Build(string text, Vector2 tip, Action? tapped = null)
    {
        var touch = new TouchArea();
        var bubble = new Column("Bubble", new SpeechGround(tip), touch, Kit.Paragraph("Text", text, 32))
        { Padding = new Margin(24, 18, 24, 20), Width = 260, Pivot = tip, Active = false };
        touch.Clicked += () =>
        {
            if (!UI.IsGameFree) return;
            SoundFX.PlaySound("ButtonClick");
            bubble.Active = false;
            tapped?.Invoke();
        };
        return bubble;
    }

    public static void Pop(Column bubble)
    {
        bubble.Active = true;
        bubble.ArrangeNow();
        Motion.Cancel(bubble);
        bubble.Scale = Vector2.Zero;
        bubble.Resize(1, 0.3f).With(Ease.OutBack);
    }
}
