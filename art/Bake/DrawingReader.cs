using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Brimvale.Bake;

/// <summary>
/// Reads an SVG file. Groups with ids such as "worker-head" become parts, named by what follows the last dash; a file without
/// them is one part without a name.
/// </summary>
internal static partial class DrawingReader
{
    private static readonly XNamespace svgNames = "http://www.w3.org/2000/svg";

    public static Drawing Read(string file, string name)
    {
        var root = XDocument.Load(file).Root!;
        CheckReferences(root);
        var bounds = BoundsOf(root);
        var parts = new List<Part>();
        if (root.Elements().Any(IsPart)) AddParts(root, root, bounds, -1, parts);
        else parts.Add(WithPicture(new Part("", -1, SKPoint.Empty, 0, false), root, root, bounds, _ => bounds));
        return new Drawing(name, bounds, parts);
    }

    private static void AddParts(XElement root, XElement group, SKRect window, int parent, List<Part> parts)
    {
        foreach (var element in group.Elements())
        {
            if (element.Name == svgNames + "defs") continue;
            if (!IsPart(element)) throw new FormatException($"'{element.Name.LocalName}' stands beside named groups: give it a group of its own.");
            var id = element.Attribute("id")!.Value;
            var (pivot, turn) = PoseOf(element);
            // A part that moves lies anywhere around its pivot.
            var reach = Math.Max(window.Width, window.Height);
            var area = pivot == SKPoint.Empty && turn == 0 ? window : new SKRect(-reach, -reach, reach, reach);
            var part = new Part(id[(id.LastIndexOf('-') + 1)..], parent, pivot, turn, element.Attribute("display")?.Value == "none");
            if (element.Elements().Any(IsPart))
            {
                parts.Add(part);
                AddParts(root, element, area, parts.Count - 1, parts);
                continue;
            }
            parts.Add(WithPicture(part, root, element, area, picture => InkOf(picture, area)));
        }
    }

    private static bool IsPart(XElement element) => element.Name == svgNames + "g" && element.Attribute("id")?.Value.Contains('-') == true;

    private static SKRect BoundsOf(XElement root)
    {
        var box = Numbers(root.Attribute("viewBox")?.Value ?? throw new FormatException("It has no viewBox."));
        return SKRect.Create(box[0], box[1], box[2], box[3]);
    }

    private static (SKPoint Pivot, float Turn) PoseOf(XElement element)
    {
        var text = element.Attribute("transform")?.Value ?? "";
        var match = Pose().Match(text);
        if (!match.Success) throw new FormatException($"A named group can only be moved and turned, not '{text}'.");
        var move = match.Groups["move"].Success ? Numbers(match.Groups["move"].Value) : [0, 0];
        return (new SKPoint(move[0], move.ElementAtOrDefault(1)), match.Groups["turn"].Success ? Numbers(match.Groups["turn"].Value)[0] : 0);
    }

    private static Part WithPicture(Part part, XElement root, XElement group, SKRect area, Func<SKPicture, SKRect> boundsOf)
    {
        using var picture = Draw(root, group, area);
        var bounds = boundsOf(picture);
        if (bounds.IsEmpty) throw new FormatException("It has a part without anything drawn.");
        using var data = picture.Serialize();
        return part with { Bounds = bounds, Picture = data.ToArray() };
    }

    private static SKPicture Draw(XElement root, XElement group, SKRect area)
    {
        var box = FormattableString.Invariant($"{area.Left} {area.Top} {area.Width} {area.Height}");
        var document = new XElement(svgNames + "svg",
            new XAttribute("width", area.Width), new XAttribute("height", area.Height), new XAttribute("viewBox", box),
            new XAttribute(XNamespace.Xmlns + "xlink", "http://www.w3.org/1999/xlink"),
            root.Elements(svgNames + "defs"), group.Elements().Where(element => element.Name != svgNames + "defs"));
        using var svg = new SKSvg();
        var drawn = svg.FromSvg(document.ToString(SaveOptions.DisableFormatting)) ?? throw new FormatException("It can't be drawn.");
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(area);
        canvas.Translate(area.Left, area.Top);
        canvas.DrawPicture(drawn);
        return recorder.EndRecording();
    }

    /// <summary>The smallest area that holds all that a part draws.</summary>
    private static SKRect InkOf(SKPicture picture, SKRect area)
    {
        const float detail = 0.5f;
        var info = new SKImageInfo((int)MathF.Ceiling(area.Width * detail), (int)MathF.Ceiling(area.Height * detail), SKColorType.Alpha8);
        using var bitmap = new SKBitmap(info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.Scale(detail);
            canvas.Translate(-area.Left, -area.Top);
            canvas.DrawPicture(picture);
        }
        var (left, top, right, bottom) = (int.MaxValue, -1, -1, -1);
        var pixels = bitmap.GetPixelSpan();
        for (var y = 0; y < info.Height; y++)
        {
            var row = pixels.Slice(y * bitmap.RowBytes, info.Width);
            var first = row.IndexOfAnyExcept((byte)0);
            if (first < 0) continue;
            if (top < 0) top = y;
            bottom = y;
            left = Math.Min(left, first);
            right = Math.Max(right, row.LastIndexOfAnyExcept((byte)0));
        }
        if (right < 0) return SKRect.Empty;
        // One pixel more on each side for what the coarse look rounds away.
        var ink = new SKRect((left - 1) / detail, (top - 1) / detail, (right + 2) / detail, (bottom + 2) / detail);
        ink.Offset(area.Left, area.Top);
        return ink;
    }

    /// <summary>A reference to nothing would be left out of the picture without a word.</summary>
    private static void CheckReferences(XElement root)
    {
        var ids = root.Descendants().Select(element => element.Attribute("id")?.Value).ToHashSet();
        foreach (var attribute in root.Descendants().Attributes())
            foreach (Match match in Reference().Matches(attribute.Name.LocalName == "href" ? $"url({attribute.Value})" : attribute.Value))
                if (!ids.Contains(match.Groups[1].Value)) throw new FormatException($"There is no '#{match.Groups[1].Value}' in it.");
    }

    private static float[] Numbers(string text) =>
        [.. text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries).Select(number => float.Parse(number, CultureInfo.InvariantCulture))];

    [GeneratedRegex(@"url\(#([^)]+)\)")]
    private static partial Regex Reference();

    [GeneratedRegex(@"^\s*(translate\((?<move>[^)]*)\))?\s*(rotate\((?<turn>[^), ]*)\))?\s*$")]
    private static partial Regex Pose();
}
