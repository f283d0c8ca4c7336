namespace Brimvale.Engine;

/// <summary>What is drawn, for those who check the names that content uses.</summary>
public static class DrawnContent
{
    /// <summary>All drawings, and their parts after a slash.</summary>
    public static IEnumerable<string> Pictures =>
        from name in ArtFile.Current.Names
        from picture in ArtFile.Current.Find(name)!.Parts.Where(part => part.Length > 0).Select(part => $"{name}/{part.Name}").Prepend(name)
        select picture;

    /// <summary>All figures, and their skins after a slash.</summary>
    public static IEnumerable<string> Figures =>
        from path in Directory.GetFiles(ContentFolder.File("art/figures"), "*.json")
        let name = Path.GetFileNameWithoutExtension(path)
        from figure in FigureFile.Find(name).Skins.Keys.Select(skin => $"{name}/{skin}").Prepend(name)
        select figure;

    /// <summary>A clip tells of that event, which the game waits for.</summary>
    public static bool Happens(string figure, string clip, string happening) =>
        FigureFile.Find(figure).Clips.TryGetValue(clip, out var found) && Array.Exists(found.Events, item => item.Name == happening);

    public static IEnumerable<string> FindFaults() => FigureFile.FindFaults();
}
