using SkiaSharp;

namespace Brimvale;

/// <summary>The cell as its visitors see it: four thieves behind bars who can't sit still, and the piggy bank that they fill.</summary>
internal sealed class PrisonCell : Component
{
    private const float Gap = 139;
    private const float BetweenPranks = 1.2f;

    private static readonly SKRect window = new(-290, -230, 290, 10);

    private readonly Figure[] _thieves = new Figure[4];
    private readonly Figure _pig = new("piggy-bank");
    private readonly Particles _effects = new();

    protected override void OnEnabled() => StartRoutine(Fidget());

    /// <summary>Nobody looks out of an empty prison.</summary>
    public void Show(int prisoners)
    {
        for (var i = 0; i < _thieves.Length; i++) _thieves[i].Active = i < prisoners;
    }

    /// <summary>Another diamond falls into the pig.</summary>
    public void Save() => Then(_pig, "save");

    /// <summary>One after the other ducks, and the pig's diamonds glitter.</summary>
    private IEnumerator<Wait> Fidget()
    {
        for (var next = 0; ; next = (next + 3) % _thieves.Length)
        {
            yield return Wait.RealSeconds(BetweenPranks);
            Then(_thieves[next], "duck");
            _effects.Glint(new(next % 2 == 0 ? -170 : 190, 170 - 12 * next));
        }
    }

    private static void Then(Figure figure, string clip)
    {
        figure.Play(clip);
        figure.Queue("idle");
    }

    public Box Build()
    {
        var people = new SceneObject("Thieves");
        for (var i = 0; i < _thieves.Length; i++)
            people.Add(new SceneObject("Thief", _thieves[i] = new Figure("prisoner") { Size = 1.2f }) { Position = new((i - 1.5f) * Gap, 66) });
        var cell = PictureWindow.Build("Window", people);
        (cell.Size, cell.Position) = (new(window.Width, window.Height), new(0, window.MidY));
        _pig.Size = 1.15f / _pig.SizeInPlay;
        var picture = PictureWindow.Build("Picture", new SceneObject("Cell", this,
            new Box("Wall", new StoneWall()) { Size = new(680, 560) },
            new SceneObject("Window", cell, new Box("Bars", new Bars()) { Size = new(window.Width, window.Height), Position = new(0, window.MidY) }),
            new SceneObject("Diamonds", Diamond(-240, 206, 0.9f), Diamond(-190, 230, 0.6f), Diamond(236, 204, 0.9f), Diamond(186, 232, 0.6f)),
            new SceneObject("Pig", _pig) { Position = new(0, 236) },
            new SceneObject("Effects", _effects)));
        picture.Height = 540;
        return picture;
    }

    private static SceneObject Diamond(float x, float y, float size) => new("Diamond", new Sprite("icons/diamond")) { Position = new(x, y), Scale = new(size) };

    private sealed class StoneWall : Painted
    {
        private const float Height = 56;

        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            using var paint = new SKPaint { IsAntialias = true, Color = new(0xff6d6289) };
            canvas.DrawRect(area, paint);
            paint.Color = new(0x22ffffff);
            for (var row = 0; row * Height < area.Height; row++)
                for (var x = area.Left - row % 2 * 60; x < area.Right; x += 120)
                    canvas.DrawRoundRect(x + 5, area.Top + row * Height + 5, 110, Height - 10, 12, 12, paint);
            paint.Color = Tone.Ink;
            canvas.DrawRect(window, paint);
            paint.Color = new(0xff4a4068);
            canvas.DrawRect(new SKRect(area.Left, 200, area.Right, area.Bottom), paint);
        }
    }

    private sealed class Bars : Painted
    {
        protected override void Paint(SKCanvas canvas, SKRect area)
        {
            using var paint = new SKPaint { IsAntialias = true };
            for (var i = 0; i <= 4; i++)
            {
                var x = float.Lerp(area.Left + 12, area.Right - 12, i / 4f);
                Bar(x, 11, Tone.Outline);
                Bar(x, 6, new(0xffb9c4da));
            }

            void Bar(float x, float half, SKColor colour)
            {
                paint.Color = colour;
                canvas.DrawRect(new SKRect(x - half, area.Top, x + half, area.Bottom), paint);
            }
        }
    }
}
