// dotnet run -c Release --project bench [frame] [start]: see README.md.
using Brimvale.Bench;

Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", Environment.GetEnvironmentVariable("SDL_VIDEODRIVER") ?? "offscreen");
Environment.SetEnvironmentVariable("SDL_AUDIODRIVER", Environment.GetEnvironmentVariable("SDL_AUDIODRIVER") ?? "dummy");
var asked = args.Length > 0 ? args : ["frame", "start"];
if (asked.Contains("frame")) SteadyFrame.Run();
if (asked.Contains("start")) FirstPicture.Run();
