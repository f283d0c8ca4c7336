using Xunit;

namespace Brimvale.Tests;

public class ContentDataTests
{
    [Fact]
    public void Every_text_stands_once_in_each_language()
    {
        var texts = TextFolder.Read(Engine.ContentFolder.File("texts"));
        Assert.NotEmpty(texts.In("en"));
        Assert.Empty(texts.Problems);
    }

    [Theory]
    [InlineData("de_DE.UTF-8", "Brimvale konnte nicht starten.")]
    [InlineData("fr_FR.UTF-8", "Brimvale could not start.")]
    public void Speaks_the_players_language_else_English(string device, string expected)
    {
        using var game = new TestRuntime();
        game.Runtime.Services.Set(new GameLanguage(device));
        ContentData.loadData();
        Assert.StartsWith(expected, ContentData.getLabelText("StartFailure"), StringComparison.Ordinal);
        Assert.Equal("", ContentData.getLabelText("no' or @id='such"));
    }

    [Fact]
    public void Names_what_is_missing_or_doubled()
    {
        using var game = new TestRuntime();
        File.WriteAllText(Path.Combine(game.Folder, "a.xml"), "<content><en><label id='A'>a &amp; <i>b</i></label><label id='A'>c</label></en><de/></content>");
        var texts = TextFolder.Read(game.Folder);
        Assert.Equal("a & b", texts.In("en")["A"]);
        Assert.Equal(2, texts.Problems.Count());
        File.WriteAllText(Path.Combine(game.Folder, "b.xml"), "<!DOCTYPE c [<!ENTITY x SYSTEM 'file:///etc/hostname'>]><content><en><label id='B'>&x;</label></en></content>");
        Assert.StartsWith("b.xml", Assert.Throws<InvalidDataException>(() => TextFolder.Read(game.Folder)).Message, StringComparison.Ordinal);
    }
}
