// dotnet run -c Release --project bench [frame] [start] [world] [hour] [days] [SEED]: see README.md.
using Brimvale.Bench;
using SDL;

// Without a screen, so that its rhythm doesn't count. The hint is for this process, the variable for the games it starts.
SDL3.SDL_SetHint("SDL_VIDEO_DRIVER", "offscreen");
Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", "offscreen");
Environment.SetEnvironmentVariable("SDL_AUDIODRIVER", "dummy");
var asked = args.Length > 0 ? args : ["frame", "start"];
if (asked.Contains("frame")) SteadyFrame.Run();
if (asked.Contains("start")) FirstPicture.Run();
if (asked.Contains("world")) WorldScroll.Run();
if (asked.Contains("hour") || asked.Contains("days")) Days.Run(onlyFirstHour: !asked.Contains("days"), seed: int.TryParse(asked[^1], out var seed) ? seed : 1);
