using Xunit;
using State = Brimvale.WorldData.TurorialState;

namespace Brimvale.Tests;

public class TutorialFlowTests
{
    /// <summary>Each step with what the player does, and the state that it leads to.</summary>
    [Fact]
    public void A_new_player_is_led_from_the_sleeping_king_to_the_barracks() => GameHost.Play(game =>
    {
        var events = new Names();
        game.Enter(isNew: true);
        game.Runtime.Services.Get<AnalyticsSinks>().Engine = events;
        var world = DataService.data;
        Assert.Equal(State.KingWakeUp, world.turorialState);
        Assert.False(World.instance.parcelList[0].workerList[0].IsActive);

        game.Tap("World/King");
        Assert.Equal((State.worker, 20), (world.turorialState, world.bankBalance));
        game.Wait(1);
        game.Tap("Worker0");
        Assert.Equal(State.waitForCollector, world.turorialState);
        game.WaitUntil(() => world.turorialState == State.collector, "gold lies in the chest");
        game.Wait(0.5);
        game.Tap("Collector0");
        Assert.Equal(State.startLevelUpParcel, world.turorialState);
        game.Wait(0.5);

        Press("Parcel0/Buttons/ButtonLevelUp", State.startLevelUpParcel);
        Press("PopupParcel/Panel/Content/Confirm", State.closeParcelPopup);
        Press("PopupParcel/Panel/Close", State.activateParcelManager);
        world.bankBalance = 1000;
        Press("Parcel0/Content/Manager", State.activateParcelManager);
        Press("Hire", State.activateCollectManager);
        Assert.False(World.instance.parcelList[0].booster.IsActive);
        Press("Lead/CollectorManager", State.activateCollectManager);
        Press("Hire", State.showBooster);
        Press("Parcel0/Buttons/Booster", State.showBooster);
        Press("Lead/Booster", State.executeImproveLevelUpCollector);
        Press("Lead/ButtonLevelUp", State.executeImproveLevelUpCollector);
        Press("PopupCollector/Panel/Content/LevelUp", State.closeLevelUpCollectorPopup);
        Press("PopupCollector/Panel/Close", State.enableArmy);
        Assert.Equal(
            ["king_wakeup", "tutorial_01_worker", "tutorial_02_collector", "tutorial_03_levelup_field", "tutorial_04_manager_parcel",
                "tutorial_05_manager_collector", "tutorial_06_booster", "tutorial_07_levelup_collector"],
            events.Sent);

        void Press(string name, State state)
        {
            game.Tap(name);
            game.Wait(0.6);
            Assert.Equal((name, state), (name, world.turorialState));
        }
    });

    private sealed class Names : IAnalyticsSink
    {
        public List<string> Sent { get; } = [];

        public void Send(string eventName, IReadOnlyList<EventParameter> parameters) => Sent.Add(eventName);
    }
}
