namespace Brimvale;

/// <summary>A button's ground. Its face sinks into the lip, with everything on it, while the button is held.</summary>
public sealed class ButtonFace(Hue hue) : Image(Up(hue))
{
    private const float Depth = 7;

    private static readonly string[] upPictures = [.. Enum.GetValues<Hue>().Select(hue => $"interface/button-{Tone.Name(hue)}")];
    private static readonly string[] downPictures = [.. upPictures.Select(picture => picture + "-pressed")];

    private Hue _hue = hue;
    private bool _isDown;
    private bool _isGrey;

    public Hue Hue
    {
        get => _hue;
        set
        {
            _hue = value;
            Refresh();
        }
    }

    /// <summary>Takes the colour away while the button can't be used.</summary>
    public bool IsGrey
    {
        get => _isGrey;
        set
        {
            _isGrey = value;
            Refresh();
        }
    }

    private static string Up(Hue hue) => upPictures[(int)hue];

    protected override void OnFrame()
    {
        var isDown = Runtime.Current.Input.PressedObject == Object;
        if (isDown == _isDown) return;
        _isDown = isDown;
        foreach (var child in Object.Children)
            if (child is Box { Floats: false }) child.Position += new Vector2(0, isDown ? Depth : -Depth);
        Refresh();
    }

    private void Refresh() => Picture = (_isDown ? downPictures : upPictures)[(int)(_isGrey ? Hue.Grey : _hue)];
}
