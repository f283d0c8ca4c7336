// dotnet run -c Release --project bench [frame] [start] [stutter] [away] [hour] [days] [SEED]: see README.md.
using Brimvale.Bench;
using SDL;

// Without a screen, so that its rhythm doesn't count. The hint is for this process, the variable for the games it starts.
SDL3.SDL_SetHint("SDL_VIDEO_DRIVER", "offscreen");
Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", "offscreen");
Environment.SetEnvironmentVariable("SDL_AUDIODRIVER", "dummy");
if (args is [FirstPicture.Child, var folder])
{
    FirstPicture.Show(folder);
    return;
}
var asked = args.Length > 0 ? args : ["stutter", "frame", "start", "away"];
// Needs a process in which nothing has run yet.
if (asked.Contains("stutter")) Stutters.Run();
if (asked.Contains("frame")) KingdomFrame.Run();
if (asked.Contains("start")) FirstPicture.Run();
if (asked.Contains("away")) LongAbsence.Run();
if (asked.Contains("hour") || asked.Contains("days")) Days.Run(onlyFirstHour: !asked.Contains("days"), seed: int.TryParse(asked[^1], out var seed) ? seed : 1);
