using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class PrisonTests
{
    private static ThiefData Prison => GameDataService.PlayerData.ThiefData;

    private static List<Robber> Band => RobberBand.activeRobberBand;

    private static void Play(int fields, Action<GameHost> play) => Kingdom.Play(game =>
    {
        game.Step = 0.05f;
        ValueLibrary.Instance!.ThiefCooldownTimeRange = new(1, 1);
        for (var i = 1; i < fields; i++) Kingdom.AddField();
        play(game);
    });


    [Theory]
    [InlineData(0.1f, 30, 3)]
    [InlineData(0.5f, 3, 2)]
    [InlineData(0.5f, 40, 20)]
    [InlineData(0.5f, 0, 0)]
    public void Each_thief_is_worth_a_part_of_a_diamond(float each, int thieves, int diamonds)
    {
        using var game = new SavedGame();
        game.Config.PrisonConfig.OneSCPerThief = each;
        game.Player.ThiefData.ThiefsInPrison = thieves;
        Assert.Equal(diamonds, ThiefService.GetPiggyBank());
    }

    [Fact]
    public void The_piggy_bank_is_emptied_again_and_again() => Kingdom.Play(game =>
    {
        GameDataService.GameConfig.PrisonConfig.OneSCPerThief = 0.1f;
        for (var round = 0; round < 2; round++)
        {
            Prison.ThiefsInPrison = 30;
            World.instance.PrisonControl.Recheck(false);
            Assert.Equal("world/prison-crowd-4", World.instance.PrisonControl.Object.Find("Crowd")!.Get<Engine.Sprite>()!.Picture);
            var diamonds = DataService.data.superCash;
            game.Tap("Prison");
            game.Wait(1);
            game.Tap("PopupPrison/Panel/Content/Empty");
            game.Wait(1);
            Assert.Equal(diamonds + 3, DataService.data.superCash);
            Assert.Equal(0, Prison.ThiefsInPrison);
            Assert.False(UI.IsAnyPopupOpen);
        }
    });

    [Fact]
    public void Three_robbers_at_most_one_after_the_other_and_none_on_the_first_field() => Play(5, game =>
    {
        game.Wait(10);
        Assert.Single(Band);
        game.Wait(60);
        Assert.Equal(3, Band.Count);
        Assert.False(World.instance.parcelList[0].Object.GetInChildren<Robber>()!.IsHere);

        // Whose field is built anew leaves, and makes room.
        var (closed, sold) = (Band[0], Band[1]);
        closed.Object.GetInParents<Parcel>()!.SetParcelState(ParcelData.ParcelState.construction);
        sold.Object.GetInParents<Parcel>()!.DestroyParcel();
        game.Wait(60);
        Assert.DoesNotContain(closed, Band);
        Assert.DoesNotContain(sold, Band);
        Assert.Equal(2, Band.Count);
    });

    [Fact]
    public void A_caught_robber_pays_and_is_carried_to_the_prison() => Play(3, game =>
    {
        game.WaitUntil(() => Band.Count == 2, "two robbers came", 60);
        DataService.data.simlpeIdleCash = 5000;
        var gold = DataService.data.bankBalance;
        var robbers = Band.ToList();
        robbers[0].OnClick(default);
        Assert.Equal(gold + 500, DataService.data.bankBalance);
        Assert.Equal(0, Prison.ThiefsInPrison);
        robbers[1].OnClick(default);
        ValueLibrary.Instance!.ThiefCooldownTimeRange = new(1e6f, 1e6f);
        game.WaitUntil(() => Prison.ThiefsInPrison == 2, "both are in prison", 60);
        game.Wait(2);
        Assert.All(World.instance.Thieves.Children, thief => Assert.False(thief.Active));
    });
}
