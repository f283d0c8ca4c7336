namespace Brimvale;

/// <summary>How things and people move in the pictures of a story. Places are pixels of a screen of 1080 x 1920.</summary>
internal static class StoryActors
{
    /// <summary>A picture that fills the screen: the ground, and what stands in front of it.</summary>
    public static Box Picture(Backdrop? ground, params ReadOnlySpan<ISceneItem?> items)
    {
        var picture = new Box("Picture");
        if (ground != null) picture.Add(ground);
        picture.Add(Stage(items));
        return picture;
    }

    public static Box Stage(params ReadOnlySpan<ISceneItem?> items) => new("Stage", items) { Size = new(1080, 1920), Pivot = Vector2.Zero, Anchor = Anchor.Bottom };

    public static SceneObject Actor(string figure, float x, float y, float size, string clip, params ReadOnlySpan<ISceneItem?> items)
    {
        var actor = StartScene.Person(Figure.Of(figure), x, y, size, clip);
        foreach (var item in items)
            if (item != null) actor.Add(item);
        return actor;
    }

    public static SceneObject Thing(string picture, float x, float y, float size, params ReadOnlySpan<ISceneItem?> items)
    {
        var thing = StartScene.Plant(picture, x, y, size);
        foreach (var item in items)
            if (item != null) thing.Add(item);
        return thing;
    }

    /// <summary>What somebody says, its tip at the place.</summary>
    public static SceneObject Speech(string text, float x, float y, float after = 0)
    {
        var words = new Column("Speech", new SpeechGround(new(0.35f, 1)), Kit.Text("Text", ContentData.getLabelText(text), 52, TextAlign.Centre))
        { Padding = new Margin(40, 22, 40, 30), Pivot = new(0.35f, 1) };
        return new SceneObject("Speech", words, new Popping(after)) { Position = new(x, y) };
    }

    public static SceneObject Snores(float x, float y, float size)
    {
        var snores = Rising.Snores(new(x, y));
        (snores.Scale, snores.Active) = (new(size), true);
        return snores;
    }

    /// <summary>For joy.</summary>
    internal sealed class Hopping(float phase, float height = 34) : Component
    {
        private float _shift;

        protected override void OnFrame()
        {
            var shift = -height * MathF.Abs(MathF.Sin((float)(Time.Real % 1000) * 4.4f + phase));
            Object.Position += new Vector2(0, shift - _shift);
            _shift = shift;
        }
    }

    /// <summary>Appears with a bounce.</summary>
    internal sealed class Popping(float after) : Component
    {
        protected override void OnStarted()
        {
            var size = Object.Scale;
            Object.Scale = Vector2.Zero;
            Object.Resize(size, 0.3f).With(Ease.OutBack).After(after).Unscaled();
        }
    }

    /// <summary>The view goes closer to a point, or away from it.</summary>
    internal sealed class Zooming(Vector2 point, float from, float to, float seconds) : Component
    {
        protected override void OnCreated() => Set(from);

        protected override void OnStarted() => Object.Value(from, to, seconds, Set).With(Ease.InOutSine).Unscaled();

        private void Set(float size)
        {
            Object.Scale = new Vector2(size);
            Object.Position = point * (1 - size);
        }
    }
}
