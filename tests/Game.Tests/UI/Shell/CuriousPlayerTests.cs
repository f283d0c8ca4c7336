using System.Numerics;
using Brimvale.Developer;
using Brimvale.Engine;
using Xunit;

namespace Brimvale.Tests;

/// <summary>Somebody who tries everything: taps whatever can be touched, leaves, comes back, and never finds himself stuck.</summary>
public class CuriousPlayerTests
{
    private const int Deeds = 250;
    private const int Patience = 30;

    [Theory]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, true)]
    public void Whatever_is_tapped_the_way_back_to_the_kingdom_is_open(int seed, bool isFarOn) => GameHost.Play(game =>
    {
        var warnings = new List<string>();
        game.Runtime.Services.Set<Browser>(new FakeBrowser { Answers = false });
        game.Enter();
        var chance = new Random(seed);
        (DataService.data.bankBalance, DataService.data.superCash) = (BigInteger.Pow(10, 5 + 3 * seed), 200);
        if (isFarOn)
        {
            CheatCommands.Field15_Knight10();
            game.Wait(3);
            game.WaitUntil(() => UI.HasLoadedCompletely, "the rich kingdom is open");
        }
        else Kingdom.AddField().ActivateManager();
        Log.Written += Collect;
        for (var i = 1; i <= Deeds; i++)
        {
            Do(game, chance);
            if (i % 50 == 0) GoBack(game, chance);
        }
        Log.Written -= Collect;
        Assert.Equal("", string.Join("\n", warnings));

        void Collect(LogEntry entry)
        {
            if (entry.Level >= LogLevel.Warning) warnings.Add(entry.Message + entry.Exception);
        }
    });

    private static void Do(GameHost game, Random chance)
    {
        switch (chance.Next(12))
        {
            case 0: game.Key("Escape"); break;
            case 1: game.Away(chance.Next(2) == 0 ? 30 : 50_000); break;
            case 2: game.Drag(new(540, chance.Next(400, 1600)), new(540, chance.Next(400, 1600))); break;
            case 3: game.Wait(3); break;
            default: Tap(game, chance, game.Runtime.Scenes.Roots); break;
        }
        game.Wait(chance.NextDouble());
    }

    private static void GoBack(GameHost game, Random chance)
    {
        for (var tries = 0; !UI.IsGameFree; tries++)
        {
            Assert.True(tries < Patience, $"Stuck in {UI.currentPopup?.Object.Path ?? $"{UI.instance?.state}"}.");
            game.Key("Escape");
            // Some popups want an answer.
            if (UI.currentPopup.Live() is { } popup) Tap(game, chance, [popup.Object]);
            game.Wait(1.5);
        }
    }

    /// <summary>Anything that a finger reaches.</summary>
    private static void Tap(GameHost game, Random chance, IEnumerable<SceneObject> within)
    {
        var places = within.SelectMany(root => root.WithChildren()).Select(item => item.Get<IPointerTarget>()).OfType<Component>().Where(target => target.IsActive)
            .Select(target => (Target: target, Place: Vector2.Transform(((IPointerTarget)target).Centre, target.Object.ScreenMatrix)))
            .Where(item => item.Place is { X: > 0 and < 1080, Y: > 0 and < 1920 } && HitTest.Find(item.Place) == item.Target).ToList();
        if (places.Count == 0) return;
        var (_, place) = places[chance.Next(places.Count)];
        game.Tap(place.X, place.Y);
    }
}
