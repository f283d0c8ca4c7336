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

// While the window opens.
_ = Task.Run(PictureLibrary.WarmUp);
var data = DataFolder.Open(options.Data);
// Two games on one folder would overwrite each other's saves.
using var claim = DataFolder.Claim(data);
if (claim == null)
{
    GameWindow.Tell("Brimvale is already open.", $"Another window is playing with the saves in {data}.");
    return 1;
}
try
{
    return options.Play == null ? WindowGame.Run(options, data) : ScriptGame.Run(options, data);
}
catch (NoWindowException failure)
{
    Console.Error.WriteLine(failure.Message);
    return 1;
}
