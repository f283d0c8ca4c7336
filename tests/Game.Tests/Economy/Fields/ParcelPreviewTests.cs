using Xunit;

namespace Brimvale.Tests;

public sealed class ParcelPreviewTests : IDisposable
{
    private readonly FieldGame _game = new();

    public void Dispose() => _game.Dispose();

    [Fact]
    public void Signs_and_titles_of_reached_rows_go()
    {
        var preview = _game.Runtime.Scenes.Add(ParcelPreview.Build());
        _game.World.ParcelDataCollection.Add(GameDataService.CreateNewParcel(0));
        ParcelPreview.Init();
        Assert.Equal((14, 5), (Shown("Sign"), Shown("Title")));
        for (var id = 1; id < 4; id++) _game.World.ParcelDataCollection.Add(GameDataService.CreateNewParcel(id));
        ParcelPreview.UpdateItems();
        Assert.Equal((11, 4), (Shown("Sign"), Shown("Title")));

        int Shown(string name) => preview.Children.Count(item => item.Name == name && item.Active);
    }
}
