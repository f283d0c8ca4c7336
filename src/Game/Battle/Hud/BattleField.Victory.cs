namespace Brimvale;

public sealed partial class BattleField
{
    /// <summary>No field lies behind the wall any more; the orks come back all the same.</summary>
    public static bool IsKingdomWon => DataService.data.ParcelDataCollection.ParcelDatas.Count >= ValueLibrary.Instance!.slotList.Count;

    /// <summary>Orks who come for revenge have nothing to lose, save in the last kingdom, where their defeat ends the story.</summary>
    public static bool IsHappyEndNear => IsKingdomWon && PrestigeService.IsLastWorld() && !DataService.data.hasSeenOutro;

    /// <summary>The next boss's fall wins something.</summary>
    public static bool HasPrize => !IsKingdomWon || IsHappyEndNear;

    /// <summary>The battle is won: the next field lies open, or the orks come back for glory.</summary>
    public void SetFinishState()
    {
        var battle = data!;
        battle.totalLossesBoss = 0;
        if (DataService.data.turorialState == WorldData.TurorialState.ArmyReady) Tutorial.SetNextState();
        (battle.attackWaveCount, battle.fightCount, battle.currentDefense) = (1, 0, 0);
        battle.fightDuration = ValueLibrary.Instance!.fightDuration;
        battle.battleState = BattleData.BattleState.finish;
        // A boss who was tapped dead while he still waited leaves his panel behind.
        battlePanel.Live()?.Hide();
        buttonCasern.Live()?.Hide();
        SpecialFighterButtonLeft.Live()?.Active = false;
        SpecialFighterButtonRight.Live()?.Active = false;
        Motion.Cancel(Object);
        UI.instance.Live()?.battleProgressBar.ResetLabel();
        if (IsKingdomWon)
        {
            Obstacle.SetFinalState();
            PopupKingdomWon.Announce();
        }
        else
        {
            OpenNextField();
        }
        SoundFX.PlaySound("WinBattle");
    }

    private static void OpenNextField()
    {
        World.instance.CreateParcel(false);
        World.instance.obstacle.ShowDeleteButton();
        Obstacle.SetNewOstaclePosition();
        FirebaseManager.UnlockParcel();
    }
}
