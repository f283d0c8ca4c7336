using System.Diagnostics;
using Tmds.DBus.Protocol;
using Xunit;

namespace Brimvale.Tests;

public class ReminderTests
{
    /// <summary>The texts of the messages that lie on the desktop.</summary>
    private sealed class Desk : DesktopMessages
    {
        public Dictionary<int, string> Shown { get; } = [];

        public override Task Show(int id, string title, string text)
        {
            Shown[id] = title;
            return Task.CompletedTask;
        }

        public override Task Dismiss()
        {
            Shown.Clear();
            return Task.CompletedTask;
        }
    }

    private static Desk Place(GameHost game)
    {
        var desk = new Desk();
        game.Runtime.Services.Set<DesktopMessages>(desk);
        return desk;
    }

    private static void Leave(GameHost game, double seconds)
    {
        game.Runtime.SetFocus(false);
        game.Runtime.Turn(0);
        Pass(game, seconds);
    }

    private static void Pass(GameHost game, double seconds)
    {
        game.Time.Advance(TimeSpan.FromSeconds(seconds));
        game.Runtime.Turn(0);
        game.Runtime.Turn(0);
    }

    [Fact]
    public void Only_who_does_something_else_is_reminded() => Kingdom.Play(game =>
    {
        var desk = Place(game);
        var done = ContentData.getLabelText("Notification_Construction_Title");
        PushNotificationsService.CreateConstructionPush(TimeSpan.FromMinutes(1));
        PushNotificationsService.CreateConstructionPush(TimeSpan.FromMinutes(5));
        Leave(game, 299);
        Assert.Empty(desk.Shown);
        Pass(game, 2);
        Assert.Equal([done], desk.Shown.Values);

        game.Runtime.SetFocus(true);
        game.Wait(1);
        Assert.Empty(desk.Shown);
        PushNotificationsService.CreateConstructionPush(TimeSpan.FromMinutes(5));
        game.Wait(301);
        Assert.Empty(desk.Shown);

        // Four hours after his return he is invited back, unless he doesn't want to hear of it.
        Leave(game, 4 * 3600);
        Assert.Equal([ContentData.getLabelText("Notification_WelcomeBack_Title")], desk.Shown.Values);
        game.Runtime.SetFocus(true);
        game.Wait(1);
        GameSettings.data.IsRemindersMute = true;
        Leave(game, 4 * 3600);
        Assert.Empty(desk.Shown);
    });

    [Fact]
    public void The_treasury_calls_after_the_very_first_visit_too() => Kingdom.Play(game =>
    {
        var desk = Place(game);
        game.Wait(60);
        Leave(game, 4 * 3600);
        Assert.Equal([ContentData.getLabelText("Notification_WelcomeBack_Title")], desk.Shown.Values);
    });

    /// <summary>The kingdom lies before him, so nobody calls him back to it.</summary>
    [Fact]
    public void Who_works_beside_his_kingdom_hears_when_something_is_ready() => Kingdom.Play(game =>
    {
        var desk = Place(game);
        game.Step = 0.08f;
        game.Away(1);
        game.Wait(1);
        ParcelService.GetParcelSlot(1)!.ConstructionTime = TimeSpan.FromMinutes(5);
        Kingdom.Win();
        game.Wait(1);
        Obstacle.instance!.StartDeleteObstacle();
        game.Wait(3);
        game.Runtime.SetBeside(true);
        game.Wait(5 * 60);
        Assert.Equal([ContentData.getLabelText("Notification_Construction_Title")], desk.Shown.Values);
        game.Wait(4 * 3600);
        Assert.Single(desk.Shown);
        game.Runtime.SetBeside(false);
        game.Wait(1);
        Assert.Empty(desk.Shown);
    });

    [Fact]
    public void The_orks_fall_without_the_player_but_their_boss_waits_for_him() => Kingdom.Play(game =>
    {
        game.WaitUntil(() => Controls.Battlefield.Current != null, "the battlefield is there");
        var desk = Place(game);
        var beaten = ContentData.getLabelText("Notification_OrksDefeated_Title");
        Controls.Battlefield.LevelKnight(1, 1);
        var knight = DataService.data.Battlefield.knights![1];
        knight.attack = Controls.Battlefield.GetBattlefieldState()!.Value.TotalHP / 100;
        Leave(game, 110);
        Assert.Contains(beaten, desk.Shown.Values);
        game.Runtime.SetFocus(true);
        game.WaitUntil(() => BattlePanel.Current!.IsActive, "the boss waits");
        knight.attack = 1;
        Leave(game, 24 * 3600);
        Assert.DoesNotContain(beaten, desk.Shown.Values);
    });

    [Fact]
    public void Nobody_is_reminded_of_a_kingdom_that_he_has_left() => Kingdom.Play(game =>
    {
        var desk = Place(game);
        PushNotificationsService.CreateConstructionPush(TimeSpan.FromMinutes(5));
        PrestigeService.DestroyAndReloadGame();
        game.WaitUntil(() => UI.HasLoadedCompletely, "the next kingdom is open");
        Leave(game, 400);
        Assert.Empty(desk.Shown);
    });

    [Fact]
    public async Task Linux_desktops_show_and_take_back_messages()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux() && File.Exists("/usr/bin/dbus-daemon"), "There is no message bus here.");
        using var bus = Process.Start(new ProcessStartInfo("/usr/bin/dbus-daemon", ["--session", "--nofork", "--print-address"]) { RedirectStandardOutput = true })!;
        try
        {
            var address = (await bus.StandardOutput.ReadLineAsync(TestContext.Current.CancellationToken))!;
            using var desktop = new DBusConnection(address);
            await desktop.ConnectAsync();
            var service = new NotificationService();
            desktop.AddMethodHandler(service);
            await desktop.RequestNameAsync("org.freedesktop.Notifications");

            using var messages = new DBusMessages(address);
            await messages.Show(1, "Field 2", "The field is ready & waits");
            await messages.Show(1, "Field 3", "The field is ready");
            await messages.Show(4, "Knight", "He has learnt something");
            Assert.Equal(["Field 3", "Knight"], service.Shown.Values);
            await messages.Dismiss();
            Assert.Empty(service.Shown);
        }
        finally
        {
            bus.Kill();
        }
    }

    /// <summary>Stands in for the desktop's own.</summary>
    private sealed class NotificationService : IPathMethodHandler
    {
        private uint _last;

        public SortedDictionary<uint, string> Shown { get; } = [];

        public string Path => "/org/freedesktop/Notifications";

        public bool HandlesChildPaths => false;

        public ValueTask HandleMethodAsync(MethodContext context)
        {
            var call = context.Request.GetBodyReader();
            if (context.Request.MemberAsString == "CloseNotification")
            {
                Shown.Remove(call.ReadUInt32());
                using var empty = context.CreateReplyWriter(null);
                context.Reply(empty.CreateMessage());
                return default;
            }
            call.ReadString();
            var replaced = call.ReadUInt32();
            call.ReadString();
            var id = replaced > 0 ? replaced : ++_last;
            Shown[id] = call.ReadString();
            using var answer = context.CreateReplyWriter("u");
            answer.WriteUInt32(id);
            context.Reply(answer.CreateMessage());
            return default;
        }
    }
}
