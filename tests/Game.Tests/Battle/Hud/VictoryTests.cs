using Brimvale.Controls;
using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public class VictoryTests
{
    [Fact]
    public void The_player_starts_the_boss_fight_and_wins_a_field() => GameHost.Play(game =>
    {
        game.Enter();
        game.WaitUntil(() => Battlefield.Current != null, "the battlefield is there");
        var world = DataService.data;
        var battle = world.Battlefield;
        Battlefield.LevelKnight(1, 1);
        KnightService.UnlockKnight(0);
        battle.knights![1].attack = 1e9;
        game.WaitUntil(() => BattlePanel.Current!.IsActive, "the boss waits");
        game.Wait(2);
        CameraDrag.instance!.JumpToPosition(-CameraDrag.instance.bottomBorder);
        var panel = BattlePanel.Current!;
        battle.knights[1].attack = 1;
        Battlefield.RefreshBattleStatus();
        Assert.NotEqual(Tone.White, panel.DPSLabel.Color);

        battle.knights[1].attack = 1e9;
        Battlefield.RefreshBattleStatus();
        Assert.Equal(Tone.White, panel.DPSLabel.Color);
        game.Tap("BattlePanel/Content/Start");
        battle.knights[0].attack = 1;
        Battlefield.HitWithWeapon(1_000_000_000);
        game.WaitUntil(() => battle.battleState == BattleData.BattleState.finish, "the boss is beaten");
        Assert.Equal(2, world.ParcelDataCollection.ParcelDatas.Count);
        Assert.True(World.instance.obstacle.IsConquestPending);
        Assert.False(panel.Active);
        Assert.False(BattleField.instance!.buttonCasern!.Active);

        // The sword rests, and no enemy is there, though the army grows.
        var bar = UI.instance!.battleProgressBar;
        Assert.Equal("1b", bar.attackLabel.Text);
        battle.knights[1].attack = 2e9;
        Battlefield.RefreshBattleStatus();
        Assert.Equal(("2b", "0", false), (bar.attackLabel.Text, bar.defenseLabel.Text, bar.countdown.Active));
    });

    [Fact]
    public void The_king_gives_thanks_once_for_a_whole_kingdom_and_the_orks_come_back() => GameHost.Play(game =>
    {
        game.Enter();
        game.WaitUntil(() => Battlefield.Current != null, "the battlefield is there");
        while (!BattleField.IsKingdomWon) World.instance.CreateParcel(true);
        Battlefield.LevelKnight(1, 1);
        DataService.data.Battlefield.knights![1].attack = 1e25;
        foreach (var isFirst in new[] { true, false })
        {
            game.WaitUntil(() => BattlePanel.Current!.IsActive, "the boss waits");
            // There is nothing to win, so nobody is called.
            Assert.False(BossCall.IsWorthwhile);
            BattlePanel.Current!.StartBossfight();
            game.WaitUntil(() => DataService.data.Battlefield.battleState == BattleData.BattleState.finish, "the boss is beaten");
            game.Wait(4);
            Assert.Equal(isFirst, UI.currentPopup is PopupKingdomWon);
            Assert.Equal(BattleData.BattleState.fight, DataService.data.Battlefield.battleState);
            if (isFirst) game.Tap("PopupKingdomWon/Panel/Content/Confirm");
            game.Wait(0.3);
            Assert.True(UI.IsGameFree);
        }
        // Nor does the king advise him to train for it: what the fields earn brings the key.
        (DataService.data.Battlefield.knights[1].attack, DataService.data.bankBalance) = (1, 1_000_000);
        Assert.True(Advisor.Next() is { Kind: not AdviceKind.Knight });
    });
}
