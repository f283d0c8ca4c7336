using System.Numerics;
using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>A word or small picture that stays in one line.</summary>
internal sealed record TextPiece(TextRun Run, ushort[] Glyphs, SKPoint[] Places, float Width, float SpaceAfter, bool CanBreakAfter)
{
    /// <summary>The place of its first letter in its run.</summary>
    public int Start { get; init; }
}

/// <summary>A piece's left end on its base line.</summary>
internal readonly record struct PlacedPiece(TextPiece Piece, SKPoint Place);

/// <summary>Letters on their places: read and shaped once, then flowed into any width and shrunk until it fits.</summary>
internal sealed class TextLayout
{
    /// <summary>Small pictures are a little higher than the letters.</summary>
    public const float SpriteSize = 1.15f;
    private const float SmallestScale = 0.35f;

    /// <summary>Paths of folders are longer than a line, and may end one after so many letters.</summary>
    private const int ShortestPathPart = 12;

    private readonly List<TextPiece> _pieces = [];
    private readonly List<PlacedPiece> _placed = [];
    private readonly float _size;

    public TextLayout(Face face, string text, float size, bool readsMarkup, Func<int, float> spriteAspect)
    {
        _size = size;
        Face = face;
        foreach (var run in readsMarkup ? Markup.Read(text, size) : [new TextRun(text, new TextRunStyle(size, null, false))])
        {
            if (run.EndsLine) _pieces.Add(new TextPiece(run, [], [], 0, 0, true));
            else if (run.Sprite >= 0) _pieces.Add(new TextPiece(run, [], [], run.Style.Size * SpriteSize * spriteAspect(run.Sprite), 0, true));
            else AddWords(run);
        }
        HasSprites = _pieces.Exists(static piece => piece.Run.Sprite >= 0);
        Flow(float.PositiveInfinity, float.PositiveInfinity, false, TextAlign.Left);
        Natural = new Vector2(Width, Height);
    }

    public Face Face { get; }

    /// <summary>Without any bounds.</summary>
    public Vector2 Natural { get; }

    /// <summary>Of the flowed text, before it is shrunk.</summary>
    public float Width { get; private set; }

    public float Height { get; private set; }

    /// <summary>How much the text had to be made smaller.</summary>
    public float Scale { get; private set; } = 1;

    public bool HasSprites { get; }

    public List<PlacedPiece> Placed => _placed;

    /// <summary>The height that the text takes in the given width.</summary>
    public float HeightIn(float width)
    {
        Flow(width, float.PositiveInfinity, true, TextAlign.Left);
        return Height * Scale;
    }

    /// <summary>The left end of a letter of a text without markup, on its base line, before the text is shrunk.</summary>
    public SKPoint PlaceOf(int letter)
    {
        var i = Math.Max(0, _placed.FindLastIndex(placed => placed.Piece.Start <= letter));
        var (piece, place) = _placed[i];
        var within = letter - piece.Start;
        if (within < piece.Places.Length) return place + piece.Places[within];
        var end = i + 1 < _placed.Count ? _placed[i + 1].Piece.Start : piece.Run.Text.Length;
        var spaces = Math.Max(1, end - piece.Start - piece.Places.Length);
        return place + new SKPoint(piece.Width + piece.SpaceAfter * (within - piece.Places.Length) / spaces, 0);
    }

    /// <summary>Breaks lines at the width when it may, then shrinks what is still too large.</summary>
    public void Flow(float width, float height, bool wraps, TextAlign align)
    {
        Scale = 1;
        Place(wraps ? width : float.PositiveInfinity, align);
        while (wraps && Scale > SmallestScale && (Width * Scale > width + 0.5f || Height * Scale > height + 0.5f))
        {
            Scale *= 0.95f;
            Place(width / Scale, align);
        }
        if (wraps && align == TextAlign.Centre) Balance(width / Scale);
        Scale = Math.Min(Scale, Math.Min(width / Math.Max(Width, 1), height / Math.Max(Height, 1)));
    }

    /// <summary>Centred lines look best when they are about equally long.</summary>
    private void Balance(float width)
    {
        var height = Height;
        var best = width;
        for (var narrower = Width * 0.95f; narrower > width / 2; narrower *= 0.95f)
        {
            Place(narrower, TextAlign.Centre);
            if (Height > height || Width > narrower) break;
            best = narrower;
        }
        Place(best, TextAlign.Centre);
    }

    private void AddWords(in TextRun run)
    {
        var text = run.Text;
        var shaped = Face.Shape(text, run.Style);
        var tracking = Face.Tracking(run.Style.Size);
        var count = shaped.Codepoints.Length;
        var start = 0;
        while (start < count)
        {
            var end = start;
            while (end < count && LetterAt(end) != ' ' && !(end - start >= ShortestPathPart && LetterAt(end - 1) is '/' or '\\')) end++;
            var next = end;
            while (next < count && LetterAt(next) == ' ') next++;
            var left = shaped.Points[start].X;
            var glyphs = new ushort[end - start];
            var places = new SKPoint[end - start];
            for (var i = start; i < end; i++)
            {
                glyphs[i - start] = (ushort)shaped.Codepoints[i];
                places[i - start] = new SKPoint(shaped.Points[i].X - left + (i - start) * tracking, shaped.Points[i].Y);
            }
            var width = XAt(end) - left + (end - start) * tracking;
            _pieces.Add(new TextPiece(run, glyphs, places, width, XAt(next) - XAt(end), end < count) { Start = start });
            start = next;
        }

        char LetterAt(int glyph) => text[(int)shaped.Clusters[glyph]];

        float XAt(int glyph) => glyph < count ? shaped.Points[glyph].X : shaped.Width;
    }

    private void Place(float width, TextAlign align)
    {
        _placed.Clear();
        Width = Height = 0;
        var first = 0;
        while (first < _pieces.Count)
        {
            var end = EndOfLine(first, width, out var lineWidth);
            AddLine(first, end, lineWidth);
            first = end;
        }
        if (_pieces.Count > 0 && _pieces[^1].Run.EndsLine) Height += _size * Face.LineHeight;
        if (align == TextAlign.Left) return;
        // Lines were placed at 0 and carry their width in the meantime.
        for (var i = 0; i < _placed.Count;)
        {
            var line = i;
            var y = _placed[i].Place.Y;
            while (i < _placed.Count && _placed[i].Place.Y == y) i++;
            var last = _placed[i - 1];
            var rest = Width - last.Place.X - last.Piece.Width;
            var shift = align == TextAlign.Centre ? rest / 2 : rest;
            for (; line < i; line++) _placed[line] = _placed[line] with { Place = new SKPoint(_placed[line].Place.X + shift, y) };
        }
    }

    /// <summary>The first piece of the next line.</summary>
    private int EndOfLine(int first, float width, out float lineWidth)
    {
        lineWidth = 0;
        var x = 0f;
        var lastBreak = -1;
        var widthAtBreak = 0f;
        for (var i = first; i < _pieces.Count; i++)
        {
            var piece = _pieces[i];
            if (piece.Run.EndsLine)
            {
                lineWidth = x == 0 ? 0 : lineWidth;
                return i + 1;
            }
            if (x + piece.Width > width && lastBreak > first)
            {
                lineWidth = widthAtBreak;
                return lastBreak;
            }
            lineWidth = x + piece.Width;
            x = lineWidth + piece.SpaceAfter;
            if (!piece.CanBreakAfter) continue;
            lastBreak = i + 1;
            widthAtBreak = lineWidth;
        }
        return _pieces.Count;
    }

    private void AddLine(int first, int end, float lineWidth)
    {
        var size = 0f;
        for (var i = first; i < end; i++)
            if (!_pieces[i].Run.EndsLine || end - first == 1) size = Math.Max(size, _pieces[i].Run.Style.Size);
        var baseLine = Height + size * Face.Ascent;
        var x = 0f;
        for (var i = first; i < end; i++)
        {
            if (_pieces[i].Run.EndsLine) continue;
            _placed.Add(new PlacedPiece(_pieces[i], new SKPoint(x, baseLine)));
            x += _pieces[i].Width + _pieces[i].SpaceAfter;
        }
        Width = Math.Max(Width, lineWidth);
        Height += size * Face.LineHeight;
    }
}
