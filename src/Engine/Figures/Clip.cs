using System.Collections.Concurrent;
using System.Text.Json;

namespace Brimvale.Engine;

/// <summary>One named animation of a figure: poses or drawings at moments, and events on the way.</summary>
internal sealed class Clip
{
    private readonly ConcurrentDictionary<DrawingRecord, KeyPose[]> _fitted = new();

    public Clip(string name, JsonElement clip)
    {
        Name = name;
        Length = clip.GetProperty("length").GetSingle();
        Loops = clip.TryGetProperty("loop", out var loop) && loop.GetBoolean();
        Keys = [.. clip.GetProperty("keys").EnumerateArray().Select(key => new Key(key))];
        if (Keys.Length == 0 || Length <= 0) throw new FormatException($"The clip '{name}' is empty.");
        Events = clip.TryGetProperty("events", out var events)
            ? [.. events.EnumerateArray().Select(item => new Event(item.GetProperty("time").GetSingle(), item.GetProperty("name").GetString()!))]
            : [];
    }

    public string Name { get; }

    public float Length { get; }

    public bool Loops { get; }

    public Key[] Keys { get; }

    public Event[] Events { get; }

    /// <summary>The last key that has come and how far the way to the next is done.</summary>
    public (int From, int To, float Way) At(float time, bool loops)
    {
        var from = Keys.Length - 1;
        while (from > 0 && Keys[from].Time > time) from--;
        var to = from + 1 < Keys.Length ? from + 1 : loops ? 0 : from;
        var start = Keys[from].Time;
        var end = to > from ? Keys[to].Time : Length;
        if (to == from || end <= start) return (from, to, 0);
        var way = Math.Clamp((time - start) / (end - start), 0, 1);
        return (from, to, (Keys[to].Ease ?? (to == 0 ? Ease.InOutSine : Ease.Linear))(way));
    }

    /// <summary>The keys as poses for exactly the parts of a drawing.</summary>
    public KeyPose[] FitTo(DrawingRecord drawing) =>
        _fitted.GetOrAdd(drawing, static (drawing, clip) => [.. clip.Keys.Select(key => new KeyPose(drawing, key))], this);

    public readonly record struct Event(float Time, string Name);

    public sealed class Key
    {
        public Key(JsonElement key)
        {
            Time = key.GetProperty("time").GetSingle();
            Sprite = key.TryGetProperty("sprite", out var sprite) ? sprite.GetString() : null;
            Figure = key.TryGetProperty("figure", out var figure) ? PartPose.Read(figure) : null;
            Ease = key.TryGetProperty("ease", out var ease) ? Easings.Find(ease.GetString()!) : null;
            if (!key.TryGetProperty("pose", out var pose)) return;
            if (pose.ValueKind == JsonValueKind.String) PoseName = pose.GetString();
            else OwnPose = Pose.Read(pose);
        }

        public float Time { get; }

        /// <summary>A drawing that replaces the skin's.</summary>
        public string? Sprite { get; }

        /// <summary>How the whole figure stands on its ground point.</summary>
        public PartPose? Figure { get; }

        public string? PoseName { get; }

        public Pose? OwnPose { get; }

        public Func<float, float>? Ease { get; }
    }
}

/// <summary>A key of a clip for one drawing: a pose for each part, the last one for the whole, and the face that shows.</summary>
internal sealed class KeyPose
{
    public const int NoFace = -1;

    public KeyPose(DrawingRecord drawing, Clip.Key key)
    {
        var pose = key.OwnPose ?? (key.PoseName == null ? Pose.Rest : PoseBook.Find(drawing.Name, key.PoseName));
        pose ??= Pose.Rest;
        Parts = new PartPose[drawing.Parts.Length + 1];
        Parts[^1] = PartPose.Still;
        var hasFigure = false;
        for (var i = 0; i < drawing.Parts.Length; i++)
        {
            var part = drawing.Parts[i];
            Parts[i] = pose.Parts.TryGetValue(part.Name, out var written) ? written : PartPose.Still with { Turn = part.Turn };
            if (part.Name == "face_" + pose.Face) Face = i;
            if (part.Name != "figure") continue;
            hasFigure = true;
            if (key.Figure is { } whole) Parts[i] = whole;
        }
        if (!hasFigure) Parts[^1] = key.Figure ?? pose.Parts.GetValueOrDefault("figure", PartPose.Still);
    }

    public PartPose[] Parts { get; }

    public int Face { get; } = NoFace;
}
