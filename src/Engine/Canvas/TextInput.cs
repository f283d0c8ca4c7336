using System.Numerics;

namespace Brimvale.Engine;

/// <summary>A text that the player writes. Touch it to begin; Return or a touch elsewhere ends it.</summary>
public sealed class TextInput : Component, IPointerTarget
{
    private const float BlinkSeconds = 0.5f;

    private string _text = "";
    private int _caret;

    /// <summary>Shows what was written.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown, paler, while nothing is written.</summary>
    public string Hint { get; init; } = "";

    public int MaxLength { get; init; } = 40;

    /// <summary>Finds what belongs here in a text of any length, before it is cut.</summary>
    public Func<string, string>? Finder { get; set; }

    public event Action<string>? Changed;

    /// <summary>Return was pressed.</summary>
    public event Action<string>? Submitted;

    public bool IsWriting { get; private set; }

    public string Text
    {
        get => _text;
        set
        {
            _text = Cut(Finder?.Invoke(value) ?? value, MaxLength);
            _caret = _text.Length;
            Show();
        }
    }

    public bool Contains(Vector2 point) => Box!.Area.Contains(point.X, point.Y);

    public void OnClick(Vector2 position)
    {
        Begin();
        if (!Matrix3x2.Invert(Object.ScreenMatrix, out var inverse)) return;
        var point = Vector2.Transform(position, inverse);
        _caret = Enumerable.Range(0, _text.Length + 1).MinBy(letter => DistanceTo(PlaceOf(letter), point));
    }

    public void Begin()
    {
        if (IsWriting) return;
        IsWriting = true;
        Runtime.Current.Input.KeyPressed += Press;
        Runtime.Current.Input.TextTyped += Type;
        Show();
    }

    public void End()
    {
        if (!IsWriting) return;
        IsWriting = false;
        Runtime.Current.Input.KeyPressed -= Press;
        Runtime.Current.Input.TextTyped -= Type;
        Show();
    }

    protected internal override void OnCreated()
    {
        Label.ReadsMarkup = false;
        Show();
    }

    protected internal override void OnFrame()
    {
        var input = Runtime.Current.Input;
        if (IsWriting && input.WasPressed && input.PressedObject != Object) End();
    }

    protected internal override void OnDisabled() => End();

    protected internal override void Draw(Painter painter)
    {
        if (!IsWriting || (int)(Time.Real / BlinkSeconds) % 2 == 1) return;
        var (place, width) = (PlaceOf(_caret), Math.Max(3, Label.Size * 0.07f));
        painter.Canvas.DrawRect(place.X - width / 2, place.Y - Label.Size * 0.5f, width, Label.Size, painter.Plain(Label.Color));
    }

    /// <summary>The label stands in a box below this one.</summary>
    private Vector2 PlaceOf(int letter) => Label.PlaceOf(letter) + (Label.Object == Object ? Vector2.Zero : Label.Object.LocalMatrix.Translation);

    /// <summary>The line counts more than the letter in it.</summary>
    private float DistanceTo(Vector2 place, Vector2 point) => MathF.Abs(place.X - point.X) + MathF.Abs(place.Y - point.Y) * Box!.Area.Width / Label.Size;

    private void Press(string key)
    {
        switch (key)
        {
            case "Left": _caret = Before; break;
            case "Right": _caret = After; break;
            case "Home": _caret = 0; break;
            case "End": _caret = _text.Length; break;
            case "Backspace": Replace(Before, _caret, ""); break;
            case "Delete": Replace(_caret, After, ""); break;
            case "Escape": End(); break;
            case "Tab": GoOn(); break;
            case "Return":
                End();
                Submitted?.Invoke(_text);
                break;
        }
    }

    /// <summary>To the next text on the same screen, and from the last one to the first.</summary>
    private void GoOn()
    {
        for (var place = Object.Parent; place != null; place = place.Parent)
        {
            var texts = place.All<TextInput>().Where(static text => text.IsActive).ToList();
            if (texts.Count < 2) continue;
            End();
            texts[(texts.IndexOf(this) + 1) % texts.Count].Begin();
            return;
        }
    }

    private int Before => Math.Max(0, _caret - (_caret > 1 && char.IsLowSurrogate(_text[_caret - 1]) ? 2 : 1));

    private int After => Math.Min(_text.Length, _caret + (_caret < _text.Length && char.IsHighSurrogate(_text[_caret]) ? 2 : 1));

    private void Type(string typed)
    {
        var taken = string.Concat(typed.Trim('\r', '\n').ReplaceLineEndings(" ").Where(letter => !char.IsControl(letter)));
        // Of a long text from the clipboard what still fits.
        Replace(_caret, _caret, Finder == null ? Cut(taken, MaxLength - _text.Length) : taken);
    }

    /// <summary>Never through the middle of a letter.</summary>
    private static string Cut(string text, int length) =>
        text.Length <= length ? text : text[..(length > 0 && char.IsHighSurrogate(text[length - 1]) ? length - 1 : length)];

    private void Replace(int from, int to, string text)
    {
        if (from == to && text.Length == 0) return;
        Text = _text[..from] + text + _text[to..];
        _caret = Math.Min(from + text.Length, _text.Length);
        Changed?.Invoke(_text);
    }

    private void Show()
    {
        var isHint = _text.Length == 0 && !IsWriting;
        Label.Text = isHint ? Hint : _text;
        Label.Object.Alpha = isHint ? 0.5f : 1;
    }
}
