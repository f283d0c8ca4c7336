namespace Brimvale;

/// <summary>The king comes before the player and speaks: at the lower edge, or above while something goes on below.</summary>
public sealed class TutorialSpeaker : Component
{
    private const float PopSeconds = 0.35f;
    private const float KingWidth = 320;
    private const float KingSize = 1.7f;
    private const float BelowCounters = 170;

    private bool _isShown;

    public required Figure King { get; init; }

    public required Box Bubble { get; init; }

    public required LabelBox Title { get; init; }

    public required LabelBox Text { get; init; }

    public void Come(bool isAbove)
    {
        if (_isShown) return;
        _isShown = true;
        (Box!.Anchor, Box.Margin) = isAbove ? (Anchor.FillTop, new Margin(24, BelowCounters, 24, 0)) : (Anchor.FillBottom, new Margin(24, 0, 24, 36));
        (Bubble.Anchor, Bubble.Margin) = isAbove ? (Anchor.FillTop, new Margin(KingWidth, 0, 0, 0)) : (Anchor.FillBottom, new Margin(KingWidth, 0, 0, 70));
        Motion.Cancel(Object);
        Active = true;
        Object.Alpha = 1;
        Object.Scale = new Vector2(0.7f);
        Object.Resize(1, PopSeconds).With(Ease.OutBack);
        King.Play("wave");
        King.Queue("talk", loop: true);
    }

    public void Go()
    {
        if (!_isShown) return;
        _isShown = false;
        Motion.Cancel(Object);
        Object.Fade(0, PopSeconds / 2).Then(() => Active = false);
    }

    public static Box Build()
    {
        var king = new Figure("king");
        king.Size = KingSize / king.SizeInPlay;
        var (title, text) = (Kit.Text("Title", "", 48, color: new(0xffc5283d)), Kit.Paragraph("Text", "", 40, TextAlign.Left));
        var bubble = new Column("Bubble", new SpeechGround(new(0, 0.5f)), title, text) { Padding = new Margin(42, 34, 42, 40), Spacing = 10, MinSize = new(0, 250) };
        return new Box("Speaker",
            new Box("King", new SceneObject("Figure", king) { Position = new(-14, 210) }) { Size = new(280, 420), Anchor = Anchor.BottomLeft },
            bubble,
            new TutorialSpeaker { King = king, Bubble = bubble, Title = title, Text = text })
        { Anchor = Anchor.FillBottom, Height = 440, MaxSize = new(1032, 440), Active = false };
    }
}
