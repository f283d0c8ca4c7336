using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// A text. In a box it wraps when asked to and shrinks until it fits; elsewhere it stands around the object's
/// origin. Understands <c>&lt;b&gt; &lt;br&gt; &lt;color=#…&gt; &lt;size=…&gt; &lt;sprite=n&gt;</c>.
/// </summary>
public class Label : Component, IContent, IPainting
{
    private readonly PaintCache _image = new();
    private SKRect _flowed;
    private SKRect? _ownArea;
    private string _text;
    private TextStyle _style = TextStyle.Outlined;
    private float _size;
    private TextAlign _align = TextAlign.Centre;
    private bool _wraps;
    private IReadOnlyList<string> _sprites = [];
    private TextLayout? _layout;

    public Label(string text = "", float size = 40) => (_text, _size) = (text, size);

    public string Text
    {
        get => _text;
        set
        {
            if (_text == value) return;
            _text = value;
            Rebuild();
        }
    }

    /// <summary>Height of the letters' body in design pixels: 26, 32, 40, 50 or 60.</summary>
    public float Size
    {
        get => _size;
        set
        {
            if (_size == value) return;
            _size = value;
            Rebuild();
        }
    }

    public TextStyle Style
    {
        get => _style;
        set
        {
            if (_style == value) return;
            _style = value;
            _image.Forget();
        }
    }

    /// <summary>The style's colour.</summary>
    public SKColor Color
    {
        get => _style.Color;
        set
        {
            if (_style.Color != value) Style = _style with { Color = value };
        }
    }

    public TextAlign Align
    {
        get => _align;
        set
        {
            if (_align == value) return;
            _align = value;
            _ownArea = null;
            _flowed = default;
            _image.Forget();
        }
    }

    /// <summary>Breaks lines where the width ends.</summary>
    public bool Wraps
    {
        get => _wraps;
        set
        {
            if (_wraps == value) return;
            _wraps = value;
            Rebuild();
        }
    }

    /// <summary>The pictures that <c>&lt;sprite=n&gt;</c> counts through.</summary>
    public IReadOnlyList<string> Sprites
    {
        get => _sprites;
        set
        {
            _sprites = value;
            Rebuild();
        }
    }

    /// <summary>The widest the text may be where no box bounds it; 0 for no limit.</summary>
    public float MaxWidth { get; init; }

    /// <summary>False for what players write: a "&lt;" is a "&lt;" then.</summary>
    public bool ReadsMarkup { get; set; } = true;

    /// <summary>What the letters cover, around the object's origin.</summary>
    public SKRect TextArea
    {
        get
        {
            var area = Area;
            if (_flowed != area)
            {
                Layout.Flow(area.Width, area.Height, _wraps, _align);
                _flowed = area;
            }
            var (width, height) = (Layout.Width * Layout.Scale, Layout.Height * Layout.Scale);
            return SKRect.Create(area.Left + LineStart(area.Width - width), area.MidY - height / 2, width, height);
        }
    }

    /// <summary>
    /// Where a letter begins, in the middle of its line; the text's length asks for the place behind the last. For texts without markup.
    /// </summary>
    public Vector2 PlaceOf(int letter)
    {
        var area = TextArea;
        if (_text.Length == 0) return new Vector2(area.Left, area.MidY);
        var place = Layout.PlaceOf(letter);
        return new Vector2(area.Left + place.X * Layout.Scale, area.Top + (place.Y - _size * Face.Middle) * Layout.Scale);
    }

    private SKRect Area => Box?.Inside ?? (_ownArea ??= AreaAroundOrigin());

    private TextLayout Layout => _layout ??= new TextLayout(Face.Current, _text, _size, ReadsMarkup, AspectOf);

    /// <summary>A text can be made a good deal smaller before it is too small.</summary>
    public Vector2 SmallestSize => _wraps ? Vector2.Zero : Layout.Natural * new Vector2(0.5f, 0);

    public Vector2 NaturalSize(float width)
    {
        if (!_wraps || Layout.Natural.X <= width) return Layout.Natural;
        _flowed = default;
        return new Vector2(width, Layout.HeightIn(width));
    }

    protected internal override void Draw(Painter painter)
    {
        if (_text.Length == 0) return;
        var area = TextArea;
        if (area.IsEmpty) return;
        if (Layout.HasSprites) DrawSprites(painter, area);
        area.Inflate(Margin, Margin);
        _image.Draw(painter, area, this);
    }

    void IPainting.Paint(SKCanvas canvas)
    {
        var area = TextArea;
        canvas.Translate(area.Left, area.Top);
        canvas.Scale(Layout.Scale);
        TextPainter.Paint(canvas, Layout, _style, _size);
    }

    private float Margin => TextPainter.Margin(_style, _size) * Layout.Scale;

    private void DrawSprites(Painter painter, SKRect area)
    {
        foreach (var (piece, place) in Layout.Placed)
        {
            if (piece.Run.Sprite < 0 || piece.Run.Sprite >= Sprites.Count) continue;
            // Around the middle of the capitals.
            var size = piece.Run.Style.Size * Layout.Scale;
            var middle = area.Top + place.Y * Layout.Scale - size * Face.Middle;
            var height = size * TextLayout.SpriteSize;
            PictureLibrary.Draw(painter, Sprites[piece.Run.Sprite], SKRect.Create(area.Left + place.X * Layout.Scale, middle - height / 2, piece.Width * Layout.Scale, height));
        }
    }

    protected internal override void OnDisabled() => _image.Forget();

    protected internal override void OnDestroyed() => _image.Forget();

    /// <summary>Where the text begins when so much room is left over.</summary>
    private float LineStart(float rest) => _align switch
    {
        TextAlign.Left => 0,
        TextAlign.Right => rest,
        _ => rest / 2,
    };

    private SKRect AreaAroundOrigin()
    {
        var size = NaturalSize(MaxWidth > 0 ? MaxWidth : float.PositiveInfinity);
        if (MaxWidth > 0) size.X = MaxWidth;
        return SKRect.Create(-LineStart(size.X), -size.Y / 2, size.X, size.Y);
    }

    private void Rebuild()
    {
        _layout = null;
        _ownArea = null;
        _flowed = default;
        _image.Forget();
        Box?.ContentChanged();
    }

    private float AspectOf(int sprite)
    {
        if (sprite >= Sprites.Count) return 1;
        var bounds = PictureLibrary.Current.Get(Sprites[sprite]).Bounds;
        return bounds.Height > 0 ? bounds.Width / bounds.Height : 1;
    }
}
