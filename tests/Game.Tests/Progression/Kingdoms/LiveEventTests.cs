using Brimvale.DTO;
using Xunit;

namespace Brimvale.Tests;

public sealed class LiveEventTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("brimvale-").FullName;

    [Fact]
    public void A_player_enters_a_live_event_and_keeps_the_kingdom_at_home()
    {
        var events = GameContent.Balance.Events.ToDTO();
        var now = GameHost.DefaultStart.UtcDateTime;
        (events.Events![0].StartTime, events.Events[0].EndTime) = (now.AddDays(-1), now.AddDays(1));
        Directory.CreateDirectory(Path.Combine(_folder, "documents"));
        File.WriteAllText(Path.Combine(_folder, "documents", "Events.json"), RecordJson.Write(events));
        GameHost.Play(game =>
        {
            game.Enter();
            DataService.data.superCash = 77;
            Assert.Equal((true, false), (EventService.HasActiveEvent, EventService.IsPlayingEvent));

            EventService.PlayEvent();
            game.WaitUntil(() => UI.HasLoadedCompletely && GameDataService.PlayerData.KingdomId == 10 && DataService.instance is { IsActive: true }, "the event's kingdom is open");
            game.Wait(8);

            Assert.True(EventService.IsPlayingEvent);
            Assert.Equal(77, DataService.data.superCash);
            Assert.Single(DataService.data.ParcelDataCollection.ParcelDatas);
        }, new HostOptions { DataFolder = _folder, Seed = 1 });
        Assert.Equal(0, RecordJson.Read<PlayerData>(File.ReadAllText(Path.Combine(_folder, "Brimvale-Kingdom-0.json"))).KingdomId);
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);
}
