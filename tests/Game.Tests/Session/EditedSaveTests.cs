using System.Text.Json.Nodes;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public sealed class EditedSaveTests : IDisposable
{
    private readonly HostOptions _options = new() { DataFolder = Directory.CreateTempSubdirectory("brimvale-").FullName, Seed = 1 };

    private string SaveFile => Path.Combine(_options.DataFolder, "Brimvale-Kingdom-0.json");

    [Theory]
    [InlineData("skills", "null")]
    [InlineData("levelCount", "2000000000")]
    [InlineData("skills", "[{ \"startLevel\": 1, \"state\": 4 }, null]")]
    public void A_knight_edited_by_hand_fights_on(string name, string value)
    {
        EditSave(world => world["Battlefield"]!["knights"]![0]![name] = JsonNode.Parse(value));
        GameHost.Play(game => game.WaitUntil(() => UI.HasLoadedCompletely, "the kingdom is open"), _options);
    }

    [Fact]
    public void A_kingdom_that_cannot_be_built_is_told_and_never_saved_over_and_its_copy_goes_on()
    {
        EditSave(world => world["ParcelDataCollection"]!["ParcelDatas"]![0]!["id"] = 77);
        var edited = File.ReadAllText(SaveFile);
        GameHost.Play(game =>
        {
            game.Expect("can't be opened");
            game.WaitUntil(() => game.Runtime.Scenes.Roots.Any(root => root.Name == "StartFailure"), "the player is told");
            game.Wait(61);
            game.Runtime.Quit();
        }, _options);
        Assert.Equal(edited, File.ReadAllText(SaveFile));
        // The second time it goes on by itself.
        GameHost.Play(game =>
        {
            game.Expect("can't be opened");
            game.WaitUntil(() => UI.HasLoadedCompletely, "the kingdom is open");
        }, _options);
        Assert.Equal(edited, File.ReadAllText(Assert.Single(Directory.GetFiles(_options.DataFolder, "Brimvale-Kingdom-0 *.json"))));
    }

    public void Dispose() => Directory.Delete(_options.DataFolder, recursive: true);

    private void EditSave(Action<JsonNode> edit)
    {
        GameHost.Play(game =>
        {
            Preferences.Set(StartPage.AcceptPrivacy, 1);
            game.WaitUntil(() => UI.HasLoadedCompletely, "the kingdom is open");
            Controls.PlayerData.SaveNow();
            game.Runtime.Quit();
        }, _options);
        var save = JsonNode.Parse(File.ReadAllText(SaveFile))!;
        edit(save["PlayerWorldCollection"]!["PlayerWorldDatas"]![0]!);
        File.WriteAllText(SaveFile, save.ToJsonString());
    }
}
