using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class KitTests
{
    /// <summary>Set it to the whole path of a folder to get the pictures for looking at.</summary>
    private static readonly string? folder = Environment.GetEnvironmentVariable("KIT_GALLERY");

    [Theory]
    [InlineData(1080, 1920)]
    [InlineData(1080, 2520)]
    [InlineData(1440, 1920)]
    [InlineData(2560, 1440)]
    public void Every_piece_finds_its_pictures_and_room_in_every_window(int width, int height)
    {
        foreach (var (name, build) in new (string, Func<Box>)[] { ("popup", KitGallery.Popup), ("screen", KitGallery.Screen), ("rest", KitGallery.Rest) })
        {
            using var game = new Runtime(new RuntimeOptions { DataFolder = Path.GetTempPath(), Width = width, Height = height });
            var complaints = new List<string>();
            void Listen(LogEntry entry) => complaints.Add(entry.Message);
            Log.Written += Listen;
            var root = game.Scenes.Add(build());
            using var surface = SKSurface.Create(new SKImageInfo(width, height));
            using var drawer = new SceneDrawer();
            for (var i = 0; i < 8; i++)
            {
                game.Turn(1 / 60f);
                drawer.Draw(surface);
                game.Pump();
            }
            Log.Written -= Listen;
            Assert.Empty(complaints);
            if (folder != null) Save(surface, $"{name}-{width}x{height}");
            foreach (var label in root.All<Label>().Where(label => label.Text.Length > 0))
                Assert.True(label.TextArea.Height >= label.Size * 0.6f, $"{label.Object.Path} has no room for its text.");
        }
    }

    private static void Save(SKSurface surface, string name)
    {
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(folder!);
        File.WriteAllBytes(Path.Combine(folder!, name + ".png"), data.ToArray());
    }
}
