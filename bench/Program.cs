// dotnet run -c Release --project bench [frame] [start] [stutter] [away] [memory] [hour] [days] [obedient] [damage] [folder] [simulate] [workbench] [NUMBER]: see README.md.
using System.Diagnostics;
using Brimvale.Bench;
using Brimvale.Bots;
using Brimvale.Desktop;
using SDL;

PixelMemory.Prepare();
// For the games that this process starts; its own windows take the hint below.
Environment.SetEnvironmentVariable("SDL_VIDEODRIVER", "offscreen");
Environment.SetEnvironmentVariable("SDL_AUDIODRIVER", "dummy");
if (args is [FirstPicture.Child, var folder])
{
    FirstPicture.Show(folder);
    return;
}
var asked = args.Length > 0 ? args : ["stutter", "frame", "start", "away"];
// Needs a process in which nothing has run yet.
if (asked.Contains("stutter")) WithoutScreen(() => Stutters.Run());
if (asked is ["memory"]) WithoutScreen(() => Stutters.Run(showMemory: true));
// What else ran here would be counted.
else if (asked.Contains("memory")) Process.Start("dotnet", [typeof(FirstPicture).Assembly.Location, "memory"]).WaitForExit();
if (asked.Contains("frame")) WithoutScreen(KingdomFrame.Run);
if (asked.Contains("start")) FirstPicture.Run();
if (asked.Contains("away")) LongAbsence.Run();
if (asked.Intersect(["hour", "days", "obedient"]).Any())
    Days.Run(asked.Contains("obedient") ? Bot.Obedient : Bot.Greedy, onlyFirstHour: !asked.Contains("days"), seed: int.TryParse(asked[^1], out var seed) ? seed : 1);
if (asked[0] == "simulate") Simulate.Run(asked[1..]);
if (asked[0] == "workbench") Brimvale.Developer.SimulationWorkbench.Compute(Brimvale.GameContent.Balance).Print(Console.Out);
if (asked.Contains("damage")) Damage.Run(count: int.TryParse(asked[^1], out var count) ? count : 500, seed: 1);
if (asked.Contains("folder")) SharedFolder.Run(count: int.TryParse(asked[^1], out var weeks) ? weeks : 50, seed: 1);

// So that a screen's rhythm doesn't count. Closing a window forgets the hint.
static void WithoutScreen(Action measure)
{
    SDL3.SDL_SetHint("SDL_VIDEO_DRIVER", "offscreen");
    measure();
}
