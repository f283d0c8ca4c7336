using System.Runtime.CompilerServices;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

public class SessionTests
{
    [Fact]
    public void A_purchase_shows_itself_once() => Kingdom.Play(game =>
    {
        var probe = new Probe();
        game.Runtime.Scenes.Add(new SceneObject("Probe", probe));
        DataService.data.turorialState = WorldData.TurorialState.BuyNextTarget;
        DataService.data.bankBalance = 1_000_000;
        UI.OpenParcelPopup(World.instance.parcelList[0]);
        game.Wait(1);

        var before = probe.Refreshes;
        game.Tap("PopupParcel/Panel/Content/Confirm");
        game.Wait(0.1);
        Assert.Equal(before + 1, probe.Refreshes);
    });

    [Fact]
    public void Nothing_stays_of_a_kingdom_that_was_left() => Kingdom.Play(game =>
    {
        var left = new List<WeakReference>();
        var roots = 0;
        for (var i = 0; i < 5; i++)
        {
            left.Add(Leave(game));
            var count = game.Runtime.Scenes.Roots.Count;
            if (i == 0) roots = count;
            Assert.Equal(roots, count);
        }
        game.Wait(1);
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.All(left, session => Assert.False(session.IsAlive));
    });

    [MethodImpl(MethodImplOptions.NoInlining)]
    private static WeakReference Leave(GameHost game)
    {
        var session = new WeakReference(Session.Current);
        PrestigeService.DestroyAndReloadGame();
        game.WaitUntil(() => session.Target != Session.Current && UI.HasLoadedCompletely, "the kingdom is open again");
        return session;
    }

    private sealed class Probe : ActivatableItem
    {
        public int Refreshes { get; private set; }

        public override void UpdateValues() => Refreshes++;
    }
}
