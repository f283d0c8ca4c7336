using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class WindowTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;

    [Theory]
    [InlineData("offscreen")]
    [InlineData("dummy")]
    public void The_window_shows_the_picture_that_is_drawn_without_one(string screen)
    {
        var (drawn, shown) = (Shoot(screen, "drawn"), Shoot(screen, "shown", "--window"));
        Assert.Equal(drawn.Info.Size, shown.Info.Size);
        // Edges are smoothed a little differently by the two ways of drawing: the pictures as a whole must agree.
        var difference = drawn.Pixels.Zip(shown.Pixels, Distance).Average();
        Assert.True(difference < 3, $"The pictures differ by {difference:0.00} of 255.");
        Assert.True(drawn.Pixels.Distinct().Count() > 1000, "The picture is empty.");
    }

    [Fact]
    public void Whoever_opens_the_game_while_it_is_still_ending_gets_in()
    {
        var script = Path.Combine(_folder, "quit.play");
        File.WriteAllText(script, "0 quit\n");
        using var other = new FileStream(Path.Combine(_folder, ".in-use"), FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        using var program = DesktopProgram.Start("--play", script, "--data", _folder);
        // Not by a timer: those come late while many tests run.
        Thread.Sleep(1000);
        other.Dispose();
        program.WaitForExit();
        Assert.Equal(0, program.ExitCode);
    }

    private SKBitmap Shoot(string screen, string name, params ReadOnlySpan<string> options)
    {
        var (script, picture) = (Path.Combine(_folder, name + ".play"), Path.Combine(_folder, name + ".png"));
        File.WriteAllText(script, $"0.5 shot {picture}\n0 quit\n");
        Assert.Null(DesktopProgram.RunOn(screen, ["--play", script, "--data", Path.Combine(_folder, name), "--size", "270x480", .. options]));
        return SKBitmap.Decode(picture);
    }

    private static int Distance(SKColor one, SKColor other) =>
        Math.Max(Math.Abs(one.Red - other.Red), Math.Max(Math.Abs(one.Green - other.Green), Math.Abs(one.Blue - other.Blue)));

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
