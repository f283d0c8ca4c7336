using Xunit;

namespace Brimvale.Tests;

public class ShellTests
{
    [Fact]
    public void One_popup_at_a_time_keeps_the_world_deaf_and_gives_way_to_the_settings() => GameHost.Play(game =>
    {
        game.Enter();
        var (gold, taps) = (DataService.data.bankBalance, 0);
        Brimvale.Engine.Runtime.Current.Scenes.Add(new Brimvale.Engine.SceneObject("Everywhere", new WorldTap(() => taps++)));
        game.Tap(540, 900);
        Assert.Equal(1, taps);

        UI.OpenBalloonPopup();
        game.Tap(540, 1400);
        UI.OpenJokerPopup();
        Assert.Equal((1, true), (taps, UI.pressUIElement));
        Assert.IsType<PopupBalloon>(UI.currentPopup);

        UI.OpenSettings();
        Assert.Equal((false, UI.State.settings), (UI.IsAnyPopupOpen, UI.instance!.state));
        Assert.NotNull(UI.Layer<SettingLayer>());
        UI.OpenQuests();
        Assert.Equal(UI.State.settings, UI.instance.state);

        UI.isLocked = true;
        game.Key("Escape");
        Assert.NotNull(UI.Layer<SettingLayer>());
        UI.isLocked = false;
        game.Key("Escape");
        Assert.True(UI.IsGameFree);
        game.Tap(540, 900);
        Assert.Equal(2, taps);
    });

    [Theory]
    [InlineData(500, 13.5f, 1080, 2160)]
    [InlineData(550, 11.1f, 1080, 1964)]
    [InlineData(600, 11.1f, 1152, 1920)]
    public void Every_window_shows_the_roads_and_the_whole_interface(int width, float cameraSize, float canvasWidth, float canvasHeight) => GameHost.Play(game =>
    {
        game.Enter();
        game.Runtime.Screen.Resize(width, 1000);
        game.Wait(0.1);
        var canvas = UI.instance!.Object.Get<Brimvale.Engine.Canvas>()!.Size;
        Assert.Equal((cameraSize, canvasWidth, canvasHeight), (CameraDrag.instance!.gameCamera.Size, MathF.Round(canvas.X), MathF.Round(canvas.Y)));
    });

    [Fact]
    public void The_close_button_and_escape_close_a_popup() => GameHost.Play(game =>
    {
        game.Enter();
        game.Open("PopupBalloon");
        game.Wait(0.5);
        game.Tap("PopupBalloon/Panel/Close");
        game.Wait(0.3);
        Assert.True(UI.IsGameFree);
        game.Open("PopupBalloon");
        game.Key("Escape");
        Assert.True(UI.IsGameFree);
    });

    [Fact]
    public void Every_screen_opens_and_closes_in_both_languages()
    {
        foreach (var language in new[] { "en", "de" })
        {
            GameHost.Play(game =>
            {
                game.Enter();
                foreach (var name in game.Runtime.Services.Get<ScreenDirectory>().Names.ToArray())
                {
                    game.Open(name);
                    game.Wait(0.2);
                    game.CheckErrors();
                    Assert.False(UI.IsGameFree, $"'{name}' did not open.");
                    if (UI.currentPopup is PopupChest) OpenChest(game);
                    if (UI.currentPopup is { } popup) popup.Exit();
                    else UI.ExitLayer();
                    // The princess has more than one thing to say.
                    if (name == nameof(UI.State.PrincessDialog)) game.WaitUntil(LeaveDialog, "the princess has finished", 30);
                    if (name == "Outro")
                    {
                        game.Wait(12);
                        game.Tap("Outro/Choice/Stay");
                    }
                    game.WaitUntil(() => UI.IsGameFree, $"'{name}' closes", 1);
                }
            }, new HostOptions { Seed = 1, Language = language });
        }
    }

    private static bool LeaveDialog()
    {
        if (!UI.IsGameFree) UI.ExitLayer();
        return UI.IsGameFree;
    }

    /// <summary>A chest stays until the player has looked into it.</summary>
    private static void OpenChest(GameHost game)
    {
        game.Wait(1);
        game.Tap("PopupChest/Open");
        game.Wait(1);
    }

    [Theory]
    [InlineData(0, "0.00/s")]
    [InlineData(0.5, "0.50/s")]
    [InlineData(1, "1/s")]
    [InlineData(1_240_000, "1.24m/s")]
    public void Income_is_exact_while_it_is_small(double income, string text) => Assert.Equal(text, UI.IncomeText(income));

    private sealed class WorldTap(Action tapped) : Brimvale.Engine.Component, Brimvale.Engine.IPointerTarget
    {
        public bool Contains(System.Numerics.Vector2 point) => true;

        public void OnClick(System.Numerics.Vector2 position) => tapped();
    }
}
