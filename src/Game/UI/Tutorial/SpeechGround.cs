using SkiaSharp;

namespace Brimvale;

/// <summary>A white speech bubble whose tip points to who speaks.</summary>
public sealed class SpeechGround(Vector2 tip) : Painted
{
    private const float Corner = 36;
    private const float Line = 7;
    private const float Breadth = 30;

    /// <summary>The tip lies so far beyond the edge.</summary>
    private const float Length = 44;

    protected override float Overhang => Length + Line;

    protected override void Paint(SKCanvas canvas, SKRect area)
    {
        area.Inflate(-Line / 2, -Line / 2);
        using var shape = MakeShape(area);
        using var paint = new SKPaint { IsAntialias = true, Color = Tone.Outline };
        canvas.Save();
        canvas.Translate(0, 10);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
        paint.Color = SKColors.White;
        canvas.DrawPath(shape, paint);
        paint.Color = Tone.Outline;
        paint.Style = SKPaintStyle.Stroke;
        paint.StrokeWidth = Line;
        paint.StrokeJoin = SKStrokeJoin.Round;
        canvas.DrawPath(shape, paint);
    }

    /// <summary>The tip stands at a share of the length of one of the edges.</summary>
    private SKPath MakeShape(SKRect area)
    {
        var foot = new SKPoint(area.Left + tip.X * area.Width, area.Top + tip.Y * area.Height);
        using var round = new SKPathBuilder();
        round.AddRoundRect(new SKRoundRect(area, Corner));
        using var horn = new SKPathBuilder();
        if (tip.X is 0 or 1)
        {
            var outwards = tip.X * 2 - 1;
            horn.MoveTo(foot.X - outwards * Line, foot.Y - Breadth);
            horn.LineTo(foot.X + outwards * Length, foot.Y + Breadth / 3);
            horn.LineTo(foot.X - outwards * Line, foot.Y + Breadth);
        }
        else
        {
            var outwards = tip.Y == 0 ? -1 : 1;
            horn.MoveTo(foot.X - Breadth, foot.Y - outwards * Line);
            horn.LineTo(foot.X + Breadth / 2, foot.Y + outwards * Length);
            horn.LineTo(foot.X + Breadth, foot.Y - outwards * Line);
        }
        horn.Close();
        using var body = round.Detach();
        using var beak = horn.Detach();
        return body.Op(beak, SKPathOp.Union);
    }
}
