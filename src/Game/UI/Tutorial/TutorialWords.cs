namespace Brimvale;

/// <summary>
/// What the king says. For a lesson, which has a headline, he comes before the player; anything else he calls over from his castle. What
/// the words are in each case is written in <see cref="Tutorial"/>.
/// </summary>
internal sealed class TutorialWords(TutorialSpeaker speaker, TutorialPatience patience)
{
    private string _title = "";
    private string _text = "";
    private string? _called;

    public bool IsLesson => _title.Length > 0;

    /// <summary>What he says while the hand rests.</summary>
    public void Begin(string title, string text)
    {
        if (string.Equals(title + text, _title + _text, StringComparison.OrdinalIgnoreCase)) return;
        (_title, _text, _called) = (title, text, null);
        CallOver();
        if (text.Length > 0) King.Current.Live()?.WakeUpSilent();
    }

    /// <summary>He has good news, and is heard out before he gives advice.</summary>
    public void Announce(string text)
    {
        Begin("", text);
        patience.BeginSpeech();
    }

    /// <summary>Repeats what he called over.</summary>
    public void CallOver() => King.Current.Live()?.Say(IsLesson ? "" : _called ?? _text);

    /// <summary>He speaks of what the hand points at; when it rests, of the step, or of what the player saves for.</summary>
    /// <param name="advice">Why it points there.</param>
    /// <param name="price">What the step costs, while it can't be paid; else 0.</param>
    public void SpeakOf(PointingHand hand, Advice? advice, double price)
    {
        var words = advice is { } help ? Tutorial.GetText(help) : hand.Aim is { } aim ? Tutorial.GetText(aim) : null;
        if (!IsLesson)
        {
            CallOver(words);
            return;
        }
        var title = advice == null ? _title : ContentData.getLabelText("Guide_Advice");
        var text = words ?? Tutorial.GetAside(price, patience.IsStepNew) ?? (hand is { IsActive: true, IsFar: true } ? ContentData.getLabelText("Guide_Arrow") : _text);
        if (text == speaker.Text.Text && title == speaker.Title.Text) return;
        (speaker.Title.Text, speaker.Text.Text) = (title, text);
        patience.BeginWords();
    }

    private void CallOver(string? words)
    {
        if (King.Current.Live() is not { state: King.State.idle or King.State.solvedQuest } king) return;
        if (king.state == King.State.idle) Tutorial.RefreshHint();
        words ??= _text;
        if (words == _called) return;
        _called = words;
        king.Say(words);
    }
}
