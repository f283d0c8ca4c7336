namespace Brimvale;

public sealed partial class King
{
    private readonly Figure _figure = new("king");
    private readonly SceneObject _dreams = Snoring.Build();
    private readonly LabelBox _words = Kit.Paragraph("Text", "", 34);
    private readonly Column _bubble;

    public King()
    {
        _bubble = new Column("Bubble", new SpeechGround(new(0.72f, 1)), _words)
        { Padding = new Margin(26, 20, 26, 24), Width = 350, Pivot = new(0.72f, 1), Active = false };
    }

    public SceneObject Build(Vector2 place) =>
        new("King", this, _figure, _dreams, new SceneObject("Words", _bubble) { Position = new(0, -262) }) { Position = place, ChildSpace = Space.Canvas };

    /// <summary>Something short, above his crown; nothing closes his mouth.</summary>
    public void Say(string text)
    {
        if (text.Length == 0)
        {
            _bubble.Active = false;
            return;
        }
        _words.Text = text;
        _bubble.Active = true;
        _bubble.ArrangeNow();
        Motion.Cancel(_bubble);
        _bubble.Scale = new Vector2(0.6f);
        _bubble.Resize(1, 0.35f).With(Ease.OutBack);
    }
}

/// <summary>Letters that rise from somebody who sleeps.</summary>
internal sealed class Snoring(SceneObject[] letters) : Component
{
    private const float Seconds = 2.4f;

    protected override void OnFrame()
    {
        for (var i = 0; i < letters.Length; i++)
        {
            var way = (float)((Time.Now / Seconds + i / (double)letters.Length) % 1);
            letters[i].Position = new Vector2(14 * MathF.Sin(way * 7) + 60 * way, -110 * way);
            letters[i].Scale = new Vector2(0.5f + 0.7f * way);
            letters[i].Alpha = MathF.Min(1, 3 * (1 - way)) * MathF.Min(1, 6 * way);
        }
    }

    public static SceneObject Build()
    {
        var letters = new SceneObject[3];
        for (var i = 0; i < letters.Length; i++) letters[i] = new SceneObject("Letter", new Label("Z", 46) { Style = TextStyle.Outlined });
        return new SceneObject("Snoring", [new Snoring(letters), .. letters]) { Position = new(40, -196), Active = false };
    }
}
