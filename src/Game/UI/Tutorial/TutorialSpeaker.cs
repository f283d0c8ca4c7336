using Brimvale.Controls.Views;
using SkiaSharp;

namespace Brimvale;

/// <summary>The king comes before the player and speaks: at the lower edge, or above while a fight is seen below. He never stands in its way.</summary>
public sealed class TutorialSpeaker : Component
{
    private const float PopSeconds = 0.35f;
    private const float KingWidth = 320;
    private const float KingSize = 1.7f;
    private const float Tall = 440;
    private const float BubbleHeight = 250;
    private const float BelowBubble = 70;

    /// <summary>What counters, bars and a little air take of the window.</summary>
    private const float Above = 170;
    private const float BelowBar = 190;
    private const float BelowFight = 306;
    private const float Below = 36;

    private const float Beside = 24;

    /// <summary>Above he leaves the menu at the left its place.</summary>
    private const float BesideMenu = 122;

    /// <summary>What the hand points at reaches so far around its fingertip.</summary>
    private const float Reach = 70;

    private bool? _isAbove;
    private float _left;

    public required Figure King { get; init; }

    public required Box Bubble { get; init; }

    public required LabelBox Title { get; init; }

    public required LabelBox Text { get; init; }

    private static float Bars => UI.instance.Live() is not { } ui ? Below : ui.BattleBarPlace.Active ? BelowFight : ui.bottomUI.Active ? BelowBar : Below;

    /// <summary>
    /// Where he hides neither a fight nor what the hand points at: true above, false below; nowhere when there is no such place, and while
    /// a boss is fought.
    /// </summary>
    /// <param name="aim">What the hand points at, on the canvas.</param>
    public bool? FindRoom(Vector2? aim)
    {
        var window = ((Box)Object.Parent!).Area;
        var room = FindRoomBesideFight(window, out var isFightSeen);
        if (room is not { } isAbove || aim is not { } place || !Covers(isAbove, place, window)) return room;
        return isFightSeen || Covers(!isAbove, place, window) ? null : !isAbove;
    }

    /// <summary>His bubble is lower than he is.</summary>
    private static bool Covers(bool isAbove, Vector2 place, SKRect window)
    {
        var height = place.X < window.Left + KingWidth + (isAbove ? BesideMenu : 0) ? Tall - BelowBubble : BubbleHeight;
        return isAbove ? place.Y < window.Top + Above + height + Reach : place.Y > window.Bottom - Bars - BelowBubble - height - Reach && place.Y < window.Bottom - Bars;
    }

    private bool? FindRoomBesideFight(SKRect window, out bool isFightSeen)
    {
        isFightSeen = false;
        if (BattlefieldView.Current.Live() is not { } fight || !DataService.data.Battlefield.IsUnlocked) return false;
        Matrix3x2.Invert(Object.Parent!.ScreenMatrix, out var toCanvas);
        var (top, bottom) = fight.Extent;
        var toPlace = fight.Object.ScreenMatrix * toCanvas;
        (top, bottom) = (Vector2.Transform(new(0, top), toPlace).Y, Vector2.Transform(new(0, bottom), toPlace).Y);
        if (bottom < window.Top || top > window.Bottom - Bars) return false;
        isFightSeen = true;
        if (Controls.Battlefield.IsBossFighting()) return null;
        // The boss who waits has his panel below.
        if (!TutorialAims.BossWaits && bottom < window.Bottom - Bars - Tall) return false;
        return top > window.Top + Above + Tall ? true : null;
    }

    public void Come(bool isAbove)
    {
        var left = isAbove && UI.instance.Live()?.leftUI.IsActive == true ? BesideMenu : Beside;
        if (_isAbove == isAbove && _left == left) return;
        (_isAbove, _left) = (isAbove, left);
        Brimvale.King.Current.Live()?.WakeUpSilent();
        (Box!.Anchor, Box.Margin) = isAbove ? (Anchor.FillTop, new Margin(left, Above, Beside, 0)) : (Anchor.FillBottom, new Margin(left, 0, Beside, Bars));
        (Bubble.Anchor, Bubble.Margin) = isAbove ? (Anchor.FillTop, new Margin(KingWidth, 0, 0, 0)) : (Anchor.FillBottom, new Margin(KingWidth, 0, 0, BelowBubble));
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
        if (_isAbove == null) return;
        _isAbove = null;
        Motion.Cancel(Object);
        Object.Fade(0, PopSeconds / 2).Then(() => Active = false);
    }

    public static Box Build()
    {
        var king = new Figure("king");
        king.Size = KingSize / king.SizeInPlay;
        var (title, text) = (Kit.Text("Title", "", 48, color: new(0xffc5283d)), Kit.Paragraph("Text", "", 40, TextAlign.Left));
        var bubble = new Column("Bubble", new SpeechGround(new(0, 0.5f)), title, text) { Padding = new Margin(42, 34, 42, 40), Spacing = 10, MinSize = new(0, BubbleHeight) };
        return new Box("Speaker",
            new Box("King", new SceneObject("Figure", king) { Position = new(-14, 210) }) { Size = new(280, 420), Anchor = Anchor.BottomLeft },
            bubble,
            new TutorialSpeaker { King = king, Bubble = bubble, Title = title, Text = text })
        { Anchor = Anchor.FillBottom, Height = Tall, MaxSize = new(1032, Tall), Active = false };
    }
}
