using Xunit;

namespace Brimvale.Tests;

public class ContentTests
{
    private sealed class Sample
    {
        public SerializableGuid ID { get; set; } = "a";
        public List<SerializableGuid> Friends { get; set; } = ["a", "b", ""];
        [TextId] public string Title { get; set; } = "Hello";
        [Sound] public List<string> Sounds { get; set; } = ["Ding", "Dong"];
        [Figure] public string? Figure { get; set; }
        [Product] public string Product { get; set; } = "Gold";
        public Picture Icon { get; set; } = "icons/coin";
        public Sample? Child { get; set; }
        public List<Ware> Wares { get; set; } = [];
        public string Note { get; set; } = "";
    }

    private sealed class Ware
    {
        public int ID { get; set; }
        public double Price { get; set; }
    }

    [Fact]
    public void Nothing_that_the_content_names_is_missing() => GameContent.Check();

    [Fact]
    public void Whatever_a_record_names_in_vain_is_found()
    {
        var names = new ContentNames(new HashSet<string>(), new HashSet<string>(), new HashSet<string> { "Ding" }, new HashSet<string>(), new HashSet<string>());

        Assert.Equal(
            [
                "There is no text 'Hello': Sample.Title, Sample.Child.Title",
                "There is no sound 'Dong': Sample.Sounds[1], Sample.Child.Sounds[1]",
                "There is no product 'Gold': Sample.Product, Sample.Child.Product",
                "There is no picture 'icons/coin': Sample.Icon, Sample.Child.Icon",
                "An identifier is missing: Sample.Child.ID",
                "There is no figure 'ork': Sample.Child.Figure",
                "Something is missing: Sample.Child.Note",
                "Another record of the list has the ID 3 already: Sample.Wares[1].ID",
                "A price is below zero: Sample.Wares[1].Price",
                "Nothing has the identifier b: Sample.Friends[1], Sample.Child.Friends[1]",
            ],
            ContentChecker.FindFaults(names, new Sample { Child = new() { ID = "", Figure = "ork", Wares = [new() { ID = 3 }], Note = null! }, Wares = [new() { ID = 3 }, new() { ID = 3, Price = -1 }] }));
    }

    [Fact]
    public void The_real_records_are_searched_to_their_ends()
    {
        var shop = GameContent.Balance.Shop.ToDTO();
        var config = GameContent.Balance.GameConfig.ToDTO();
        var names = GameContent.FindNames(TextFolder.Read(Engine.ContentFolder.File("texts")), shop);
        config.BoosterCollection.BoosterConfigs.RemoveAll(booster => booster.Name == "ConstructionBooster");

        var faults = ContentChecker.FindFaults(
            names with
            {
                Texts = names.Texts.Except(["Parcel_Pond"]).ToHashSet(),
                Pictures = names.Pictures.Except(["icons/key-frost"]).ToHashSet(),
                Figures = names.Figures.Except(["ork/ork-pot"]).ToHashSet(),
            }, config, shop);

        Assert.Equal(4, faults.Count);
        Assert.Contains(faults, fault => fault.Contains("BoosterDefinitionId", StringComparison.Ordinal));
    }
}
