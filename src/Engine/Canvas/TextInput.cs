using System.Numerics;

namespace Brimvale.Engine;

/// <summary>One line that the player writes. Touch it to begin; Return or a touch elsewhere ends it.</summary>
public sealed class TextInput : Component, IPointerTarget
{
    private const float BlinkSeconds = 0.5f;

    private string _text = "";

    /// <summary>Shows what was written.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown, paler, while nothing is written.</summary>
    public string Hint { get; init; } = "";

    public int MaxLength { get; init; } = 40;

    /// <summary>Which characters are taken; all when not set.</summary>
    public Func<char, bool>? Accepts { get; init; }

    public event Action<string>? Changed;

    /// <summary>Return was pressed.</summary>
    public event Action<string>? Submitted;

    public bool IsWriting { get; private set; }

    public string Text
    {
        get => _text;
        set
        {
            _text = value.Length > MaxLength ? value[..MaxLength] : value;
            Show();
        }
    }

    public bool Contains(Vector2 point) => Box!.Area.Contains(point.X, point.Y);

    public void OnClick(Vector2 position) => Begin();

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
        // The label stands in a box below this one.
        var place = Label.End + (Label.Object == Object ? Vector2.Zero : Label.Object.LocalMatrix.Translation);
        painter.Canvas.DrawRect(place.X + Label.Size * 0.06f, place.Y - Label.Size * 0.5f, Math.Max(3, Label.Size * 0.07f), Label.Size, painter.Plain(Label.Color));
    }

    private void Press(string key)
    {
        if (key == "Backspace" && _text.Length > 0) Write(_text[..^(char.IsLowSurrogate(_text[^1]) && _text.Length > 1 ? 2 : 1)]);
        else if (key == "Escape") End();
        else if (key == "Return")
        {
            End();
            Submitted?.Invoke(_text);
        }
    }

    private void Type(string typed)
    {
        var taken = string.Concat(typed.Where(letter => !char.IsControl(letter) && Accepts?.Invoke(letter) != false));
        if (taken.Length > 0 && _text.Length + taken.Length <= MaxLength) Write(_text + taken);
    }

    private void Write(string text)
    {
        Text = text;
        Changed?.Invoke(_text);
    }

    private void Show()
    {
        var isHint = _text.Length == 0 && !IsWriting;
        Label.Text = isHint ? Hint : _text;
        Label.Object.Alpha = isHint ? 0.5f : 1;
    }
}
