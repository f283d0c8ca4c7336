namespace Brimvale;

/// <summary>
/// On the jetty the princess tells of the next kingdom, which lies beyond the sea. A tap shows the whole line, another one leads on; after
/// the last line she goes.
/// </summary>
public sealed class PrincessDialogView : LayerBase
{
    private const float LettersPerSecond = 40;
    private const float SlideSeconds = 0.4f;

    private static readonly Vector2 outside = new(-900, 0);

    private readonly Figure _figure = new("princess-dialog") { Size = 1.38f };
    private readonly SceneObject _princess;
    private readonly LabelBox _words = Kit.Paragraph("Text", "", 46, TextAlign.Left);
    private readonly Box _more = new("More", new Blinking(), new Box("Picture", new Image("icons/arrow-up")) { Anchor = Anchor.Fill, Rotation = 180 })
    { Size = new(54), Anchor = Anchor.BottomRight, Margin = new Margin(0, 0, -22, -64), Floats = true };

    private readonly Column _bubble;
    private readonly PrestigeConfig _kingdom = PrestigeService.GetNext() ?? PrestigeService.GetCurrent();
    private string _line = "";
    private int _number;
    private float _letters;
    private bool _isLeaving;

    private PrincessDialogView()
    {
        _princess = new SceneObject("Princess", _figure);
        _bubble = new Column("Bubble", new SpeechGround(new(0, 0.6f)), _words, _more)
        { Padding = new Margin(46, 40, 46, 88), Width = 600, MinSize = new(600, 300), Pivot = new(0, 0.6f), Active = false };
    }

    private bool IsLineWhole => _letters >= _line.Length;

    protected override void OnStarted()
    {
        FirebaseManager.SetCustomEvent("PrincessDialogView_Open");
        var place = _princess.Position;
        _princess.Position = place + outside;
        _princess.Move(place, SlideSeconds).With(Ease.OutCubic).Unscaled().Then(LeadOn);
    }

    protected override void OnFrame()
    {
        if (_isLeaving || IsLineWhole) return;
        _letters += LettersPerSecond * Time.UnscaledDelta;
        ShowLine();
    }

    /// <summary>Escape does what a tap does.</summary>
    public override bool GoBack()
    {
        OnClick();
        return true;
    }

    public override void DeleteLayer()
    {
        GameDataService.PlayerData.HasSeenPrincessDialogOpen = true;
        News.EconomyChanged();
        if (World.Exists) World.instance.Princess.Live()?.Hide();
        base.DeleteLayer();
    }

    private void OnClick()
    {
        if (_isLeaving || !_bubble.Active) return;
        if (IsLineWhole)
        {
            LeadOn();
            return;
        }
        _letters = _line.Length;
        ShowLine();
    }

    private void LeadOn()
    {
        var text = ContentData.getLabelText($"Princess_{PrestigeService.GetCurrent().Index}_{++_number}");
        if (text.Length == 0)
        {
            Leave();
            return;
        }
        (_line, _letters) = (text.Replace("{0}", PrestigeService.NameOf(_kingdom)), 0);
        // Of what lies there she dreams.
        _figure.Play(text.Contains("{0}") ? "dream" : "talk", loop: true);
        ShowLine();
        if (_bubble.Active) return;
        _bubble.Active = true;
        _bubble.Scale = Vector2.Zero;
        _bubble.Resize(1, 0.3f).With(Ease.OutBack).Unscaled();
    }

    private void ShowLine()
    {
        _words.Text = _line[..Math.Min(_line.Length, (int)_letters)];
        _more.Active = IsLineWhole;
        if (IsLineWhole && _figure.Playing.Name == "talk") _figure.Play("idle");
    }

    private void Leave()
    {
        _isLeaving = true;
        _bubble.Resize(0, 0.2f).With(Ease.InBack).Unscaled();
        _princess.Move(_princess.Position + outside, SlideSeconds).With(Ease.InCubic).Unscaled().Then(CloseItself);
    }

    public static Box Build()
    {
        var view = new PrincessDialogView();
        var touch = new TouchArea();
        touch.Clicked += view.OnClick;
        view._princess.Position = new(-336, 0);
        view._bubble.At(Anchor.Bottom, new Margin(0, 0, 0, 320)).Position = new(216, 0);
        return new Box("PrincessDialogView", new Canvas(), touch, view, Jetty.Build(view._kingdom),
            new Box("People", view._princess) { Anchor = Anchor.Bottom, Size = new(1080, 0) },
            view._bubble);
    }

    private sealed class Blinking : Component
    {
        protected override void OnFrame() => Object.Alpha = Time.Real % 1 < 0.5 ? 1 : 0.25f;
    }
}
