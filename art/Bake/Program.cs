// dotnet run --project art/Bake -- FOLDER FILE: records all drawings of a folder in one file that the game opens fast.
using System.Collections.Concurrent;
using Brimvale.Bake;

if (args.Length != 2)
{
    Console.Error.WriteLine("Usage: Bake FOLDER FILE");
    return 2;
}
var (folder, target) = (args[0], args[1]);
var files = Directory.GetFiles(folder, "*.svg", SearchOption.AllDirectories);
Array.Sort(files, StringComparer.Ordinal);
var known = ArtWriter.ReadBlocks(target);
var drawings = new (string Mark, byte[] Block)[files.Length];
var failures = new ConcurrentQueue<string>();
Parallel.For(0, files.Length, i =>
{
    try
    {
        var name = Path.ChangeExtension(Path.GetRelativePath(folder, files[i]), null).Replace('\\', '/');
        var mark = ArtWriter.MarkOf(files[i], name);
        drawings[i] = (mark, known.TryGetValue(mark, out var block) ? block : ArtWriter.ToBlock(DrawingReader.Read(files[i], name)));
    }
    catch (Exception failure) when (failure is not OutOfMemoryException)
    {
        // In the form that a build shows as its own error.
        failures.Enqueue($"{Path.GetFullPath(files[i])} : error ART1: {failure.Message.ReplaceLineEndings(" ")}");
    }
});
if (!failures.IsEmpty)
{
    foreach (var failure in failures.Order(StringComparer.Ordinal)) Console.WriteLine(failure);
    return 1;
}

// Only a whole file takes the name that the build looks for.
var unfinished = target + ".new";
Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(target))!);
ArtWriter.Write(unfinished, drawings);
File.Move(unfinished, target, overwrite: true);
Console.WriteLine($"{drawings.Count(drawing => !known.ContainsKey(drawing.Mark))} of {drawings.Length} drawings baked.");
return 0;
