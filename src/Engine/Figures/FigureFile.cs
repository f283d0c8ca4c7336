using System.Collections.Concurrent;
using System.Text.Json;

namespace Brimvale.Engine;

/// <summary>What content/art/figures tells of one kind of figure. Read once for the process and never changed.</summary>
internal sealed class FigureFile
{
    private static readonly ConcurrentDictionary<string, FigureFile> files = new(StringComparer.Ordinal);

    private FigureFile(string name)
    {
        Name = name;
        using var document = JsonDocument.Parse(File.ReadAllBytes(PathOf(name)));
        var root = document.RootElement;
        if (root.TryGetProperty("scale", out var scale)) Scale = scale.GetSingle();
        Skins = root.GetProperty("skins").EnumerateObject().ToDictionary(skin => skin.Name, skin => skin.Value.GetString()!);
        Skin = root.TryGetProperty("skin", out var first) ? first.GetString()! : Skins.Keys.First();
        Clips = root.GetProperty("clips").EnumerateObject().ToDictionary(clip => clip.Name, clip => new Clip(clip.Name, clip.Value));
    }

    private FigureFile(string name, string failure) => (Name, Failure, Skin, Skins, Clips) = (name, failure, "", [], []);

    public string Name { get; }

    /// <summary>Why the file can't be used, if so.</summary>
    public string? Failure { get; }

    public float Scale { get; } = 1;

    /// <summary>The skin that a figure wears unless told otherwise.</summary>
    public string Skin { get; }

    public Dictionary<string, string> Skins { get; }

    public Dictionary<string, Clip> Clips { get; }

    public static FigureFile Find(string name) => files.GetOrAdd(name, static name =>
    {
        try
        {
            return new FigureFile(name);
        }
        catch (Exception failure) when (failure is IOException or JsonException or FormatException or KeyNotFoundException or InvalidOperationException)
        {
            return new FigureFile(name, $"The figure '{name}' can't be read: {failure.Message}");
        }
    });

    /// <summary>Everything that the files of figures name and that isn't there.</summary>
    public static IEnumerable<string> FindFaults()
    {
        foreach (var path in Directory.GetFiles(ContentFolder.File("art/figures"), "*.json").Order(StringComparer.Ordinal))
        {
            var file = Find(Path.GetFileNameWithoutExtension(path));
            if (file.Failure != null) yield return file.Failure;
            foreach (var skin in file.Skins.Values)
            {
                if (ArtFile.Current.Find(skin) == null) yield return $"The figure '{file.Name}' wears '{skin}', which is not drawn.";
                foreach (var clip in file.Clips.Values)
                    foreach (var key in clip.Keys)
                        if (key.Sprite == null && key.PoseName != null && PoseBook.Find(skin, key.PoseName) == null)
                            yield return $"The clip '{clip.Name}' of '{file.Name}' uses the pose '{key.PoseName}', which '{skin}' doesn't have.";
            }
            foreach (var key in file.Clips.Values.SelectMany(clip => clip.Keys))
                if (key.Sprite != null && ArtFile.Current.Find(key.Sprite) == null) yield return $"The figure '{file.Name}' shows '{key.Sprite}', which is not drawn.";
        }
    }

    private static string PathOf(string name) => ContentFolder.File($"art/figures/{name}.json");
}
