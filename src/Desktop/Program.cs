using Brimvale;
using Brimvale.Desktop;

ProgramOptions options;
try
{
    options = ProgramOptions.Parse(args);
}
catch (FormatException wrong)
{
    Console.Error.WriteLine($"{wrong.Message}\n\n{ProgramOptions.Help}");
    return 2;
}

PixelMemory.Prepare();
// A script plays in a kingdom of its own, never in the one of whoever wrote it.
var data = DataFolder.Find(options.Data ?? (options.Play == null ? null : Directory.CreateTempSubdirectory("brimvale-").FullName));
// Before the folder is claimed, which may take a while: a game that is open there follows it at once.
if (options.Link is { } link) DeepLinks.Leave(data, link);
// Two games on one folder would overwrite each other's saves.
using var claim = DataFolder.Claim(data);
try
{
    if (claim != null) return options.Play == null ? WindowGame.Run(options, data) : ScriptGame.Run(options, data);
    if (options.Link != null) return 0;
    Tell("AlreadyOpen", data);
}
catch (CannotBeginException failure)
{
    GameWindow.Tell(failure.Message);
}
catch (Exception failure)
{
    Console.Error.WriteLine(failure);
    Tell("Stopped", Path.Combine(data, LogFile.Folder));
}
return 1;

void Tell(string textId, string folder)
{
    ContentData.loadData(new GameLanguage(options.Language ?? GameWindow.FindLanguage()));
    GameWindow.Tell(ContentData.getLabelText(textId, folder));
}
