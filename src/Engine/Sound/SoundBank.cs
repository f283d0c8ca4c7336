using System.Text.Json;

namespace Brimvale.Engine;

/// <summary>
/// All sounds of a content folder: one recipe a file, the folder it lies in is its group. The group "music" plays on the
/// music bus. Samples are made on background threads; those of music and of the group "story" only while they are heard.
/// </summary>
public sealed class SoundBank
{
    private readonly ILookup<string, SoundClip> _clips;

    public SoundBank(string folder)
    {
        var files = Directory.Exists(folder) ? Directory.GetFiles(folder, "*.json", SearchOption.AllDirectories) : [];
        Array.Sort(files, StringComparer.Ordinal);
        _clips = files.Select(file => new SoundClip(file)).ToLookup(clip => clip.Name);
        if (files.Length == 0) Log.Warning($"No sounds in {folder}");
    }

    public IEnumerable<SoundClip> Clips => _clips.SelectMany(clips => clips);

    /// <summary>The sounds of that name: one in each group that has it.</summary>
    public IEnumerable<SoundClip> this[string name] => _clips[name];

    /// <summary>Makes on all cores what must be heard at once.</summary>
    public Task Begin() => Task.Run(() => Parallel.ForEach(Clips.Where(clip => !clip.IsRare), clip => clip.Make()));
}

/// <summary>A named sound and, once they are made, its samples.</summary>
public sealed class SoundClip
{
    private readonly string _file;
    private readonly Lock _making = new();
    private volatile bool _prepared;
    private volatile Tape? _tape;

    internal SoundClip(string file)
    {
        _file = file;
        Name = Path.GetFileNameWithoutExtension(file);
        Group = Path.GetFileName(Path.GetDirectoryName(file)!);
        IsMusic = Group == "music";
        IsRare = IsMusic || Group == "story";
    }

    public string Name { get; }
    public string Group { get; }
    public bool IsMusic { get; }

    /// <summary>Heard for a while and then not for long: its samples are made when somebody hears it, who won't mind the moment.</summary>
    internal bool IsRare { get; }

    /// <summary>That play it now.</summary>
    internal int Voices { get; set; }

    internal Tape? Tape => _tape;
    internal bool Loops { get; private set; }
    internal float Vary { get; private set; }

    /// <summary>Samples in a beat; 0 for a sound without tempo.</summary>
    internal int Beat { get; private set; }

    /// <summary>Sees to it that the samples will soon be there.</summary>
    internal void Prepare()
    {
        if (!_prepared) Task.Run(Make);
        _prepared = true;
    }

    /// <summary>Gives the samples' memory back until somebody wants them again.</summary>
    internal void Forget()
    {
        _tape = null;
        _prepared = false;
    }

    /// <summary>Makes the samples now, unless they are there. A broken recipe is logged and stays silent.</summary>
    public void Make()
    {
        lock (_making)
        {
            _prepared = true;
            if (_tape is not null) return;
            try
            {
                var recipe = SoundRecipe.Read(_file);
                (Loops, Vary, Beat) = (recipe.Loop, recipe.Vary, recipe.Tempo > 0 ? Synthesizer.Beat(recipe) : 0);
                _tape = Synthesizer.Make(recipe);
            }
            catch (Exception error) when (error is JsonException or FormatException or IOException or ArgumentException or IndexOutOfRangeException)
            {
                _tape = Tape.Empty;
                Log.Error($"Sound {Name}: {error.Message}");
            }
        }
    }
}
