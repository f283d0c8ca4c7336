using SkiaSharp;

namespace Brimvale.Engine;

/// <summary>
/// A character or thing with named animations, as content/art/figures describes it. Stands with its ground point on the object.
/// </summary>
public class Figure : Component
{
    private const float BlendSeconds = 0.12f;

    private readonly FigureFile _file;
    private readonly FigurePainter _painter = new();
    private readonly List<Playback> _queue = [];
    private Playback _playing = new(null, false, 1);
    private Drawing? _drawing;
    private string _skin;
    private float _sinceStart = BlendSeconds;
    private float _untilBlink;

    public Figure(string kind, string? skin = null)
    {
        _file = FigureFile.Find(kind);
        _skin = _file.Skin;
        var crowd = Runtime.Current.Services.Get<Crowd>();
        Phase = crowd.Next();
        _untilBlink = 2 + 3 * crowd.Next();
        if (_file.Failure != null) crowd.Report(_file.Failure);
        if (skin != null) Skin = skin;
        if (_file.Clips.ContainsKey("idle")) Play("idle");
    }

    /// <summary>A figure as content names one: "ork", or with a skin "ork/ork-pot".</summary>
    public static Figure Of(string name) => name.Split('/') is [var kind, var skin] ? new Figure(kind, skin) : new Figure(name);

    /// <summary>Hears the named events of the clips.</summary>
    public event Action<string>? Happened;

    /// <summary>One of the looks that the figure's file names.</summary>
    public string Skin
    {
        get => _skin;
        set
        {
            if (_skin == value) return;
            if (!_file.Skins.ContainsKey(value))
            {
                Runtime.Current.Services.Get<Crowd>().Report($"The figure '{_file.Name}' has no skin '{value}'.");
                return;
            }
            _skin = value;
            _drawing = null;
        }
    }

    /// <summary>Multiplied with the figure's colours.</summary>
    public SKColor Tint { get; set; } = SKColors.White;

    public Flash Flash { get; } = new();

    /// <summary>How large the figure is drawn; the file says how large it stands in play.</summary>
    public float Size { get; set; } = 1;

    /// <summary>How large the game usually shows the figure, beside its drawing.</summary>
    public float SizeInPlay => _file.Scale;

    /// <summary>From 0 to 1: where in a round this figure begins, so that a crowd doesn't move in step.</summary>
    public float Phase { get; }

    public Playback Playing => _playing;

    /// <summary>False when nothing moves any more: a clip that doesn't loop has ended.</summary>
    public bool IsPlaying => !_playing.IsDone && _playing.Clip != null;

    public bool Has(string clip) => _file.Clips.ContainsKey(clip);

    /// <summary>Starts a clip at once and forgets what was queued.</summary>
    public Playback Play(string clip, bool? loop = null, float speed = 1)
    {
        _queue.Clear();
        return Start(Find(clip, loop, speed));
    }

    /// <summary>Plays only if something else is playing: goes on smoothly when asked for again and again.</summary>
    public Playback Keep(string clip, float speed = 1)
    {
        if (_playing.Name != clip || _playing.IsDone) return Play(clip, null, speed);
        _playing.Speed = speed;
        return _playing;
    }

    /// <summary>Plays a clip when those before it have ended; a looping one then ends with its round.</summary>
    public Playback Queue(string clip, bool? loop = null, float speed = 1)
    {
        var next = Find(clip, loop, speed);
        if (!IsPlaying) return Start(next);
        _queue.Add(next);
        return next;
    }

    private Playback Find(string name, bool? loop, float speed)
    {
        if (_file.Clips.TryGetValue(name, out var clip)) return new Playback(clip, loop ?? clip.Loops, speed);
        if (_file.Failure == null) Runtime.Current.Services.Get<Crowd>().Report($"The figure '{_file.Name}' has no clip '{name}'.");
        return new Playback(null, false, speed);
    }

    private Playback Start(Playback next)
    {
        _painter.Hold();
        _sinceStart = 0;
        _playing = next;
        // A crowd that starts together doesn't move in step; what has events begins at its beginning.
        if (next is { Loops: true, Clip.Events.Length: 0 }) next.Time = Phase * next.Length;
        return next;
    }

    protected internal override void OnFrame()
    {
        var delta = Time.Delta;
        _sinceStart += delta;
        _untilBlink -= delta;
        if (_untilBlink < -0.1f) _untilBlink = 2 + 3 * Runtime.Current.Services.Get<Crowd>().Next();
        var playing = _playing;
        if (playing.IsDone) return;
        if (playing.Clip is not { } clip)
        {
            // A missing clip ends at once, so that what waits for it goes on.
            End(playing);
            return;
        }
        var from = playing.Time;
        playing.Time += delta * playing.Speed;
        Tell(clip, from, playing.Time);
        while (playing == _playing && !playing.IsDone && playing.Time >= clip.Length)
        {
            if (!playing.Loops || _queue.Count > 0)
            {
                playing.Time = clip.Length;
                End(playing);
                return;
            }
            playing.Time -= clip.Length;
            playing.Complete();
            if (playing == _playing) Tell(clip, -1, playing.Time);
        }
    }

    private void End(Playback playing)
    {
        playing.IsDone = true;
        playing.Complete();
        if (playing != _playing || _queue.Count == 0) return;
        var next = _queue[0];
        _queue.RemoveAt(0);
        Start(next);
    }

    private void Tell(Clip clip, float after, float until)
    {
        if (Happened == null) return;
        foreach (var (time, name) in clip.Events)
            if (time > after && time <= until && time <= clip.Length || time == 0 && after == 0 && until > 0) Happened?.Invoke(name);
    }

    protected internal override void Draw(Painter painter)
    {
        var library = PictureLibrary.Current;
        if (_file.Failure != null) return;
        _drawing ??= library.Get(_file.Skins[_skin]);
        var size = _file.Scale * Size;
        _painter.Pose(painter, library, size, _drawing, _playing, _sinceStart / BlendSeconds, _untilBlink <= 0);
        _painter.Draw(painter, library, size, Tint, Flash.Filter);
    }
}
