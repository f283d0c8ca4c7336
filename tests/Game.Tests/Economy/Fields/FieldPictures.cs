using System.Numerics;
using Brimvale.DTO;
using Brimvale.Engine;
using SkiaSharp;
using Xunit;

namespace Brimvale.Tests;

public sealed class FieldPictures
{
    [Fact]
    public void Save()
    {
        if (Environment.GetEnvironmentVariable("FIELD_PICTURES") is not { } folder) return;
        using var game = new FieldGame(Environment.GetEnvironmentVariable("FIELD_LANGUAGE") ?? "en");
        game.World.bankBalance = 200;
        var fields = new[] { game.Field(100, 1.07, 4, 6, 120), game.Field(100, 1.07, 4, 6, 20, id: 1) };
        fields[0].Object.Position = new Vector2(0, 3.885f);
        fields[1].Object.Position = new Vector2(0, 3.885f - 5.76f);
        fields[0].ActivateManager();
        var record = GameDataService.CreateNewParcel(2);
        record.parcelState = ParcelData.ParcelState.construction;
        ParcelService.OnNewParcelSlotUnlocked(2);
        game.Place(record, true).Object.Position = new Vector2(0, 3.885f - 2.5f * 5.76f);
        game.Wait(4.3);
        Shot(game, folder + "/rows.png");
        var popup = game.Runtime.Scenes.Add(PopupParcel.Build()).Get<PopupParcel>()!;
        popup.targetParcel = fields[0];
        popup.Open();
        game.Wait(1);
        Shot(game, folder + "/popup.png");
        popup.Active = false;
        var hire = game.Runtime.Scenes.Add(PopupManager.Build()).Get<PopupManager>()!;
        hire.Init(fields[1]);
        hire.Open();
        game.Wait(1);
        Shot(game, folder + "/hire.png");
    }

    private static void Shot(FieldGame game, string file)
    {
        using var surface = SKSurface.Create(new SKImageInfo(game.Runtime.Screen.Width, game.Runtime.Screen.Height));
        surface.Canvas.Clear(new SKColor(0xff9ade5a));
        using var drawer = new SceneDrawer();
        drawer.Draw(surface);
        using var image = surface.Snapshot();
        using var data = image.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllBytes(file, data.ToArray());
    }
}
