using Brimvale.Controls;
using Halcyforge;
using Halcyforge.Controls.Controller;
using Halcyforge.Controls.Entities;

namespace Brimvale.Game;

/// <summary>Starts the game when its scene has opened: the entities with the save, then the kingdom, then the battle.</summary>
public sealed class GameSetup(WorldManager worldManager) : Component
{
    /// <summary>Done when the game is on, or has failed to start.</summary>
    public Task Started { get; private set; } = Task.CompletedTask;

    public static SceneObject Build()
    {
        var worldManager = new WorldManager();
        return new SceneObject("GameSetup", worldManager, new GameSetup(worldManager));
    }

    protected override void OnStarted() => Started = Start();

    private async Task Start()
    {
        try
        {
            await ThiefService.Boot();
            var progress = IoCContainer.Current.Resolve<IGameProgressLoaderService>();
            await new BrimvalePool().Boot([]);
            var game = new BrimvaleGame();
            await game.Boot([]);
            progress.ReportProgressLoading(StartProgress.Save);
            // A frame for each of the large steps, so that the page before the kingdom goes on moving.
            await Task.Yield();
            if (!worldManager.Boot())
            {
                // Half a kingdom must not be written over the whole one.
                EngineFocusHelperController.SuppressEvents = true;
                if (Controls.PlayerData.FailStart()) PrestigeService.DestroyAndReloadGame();
                else StartFailure.Show();
                return;
            }
            progress.ReportProgressLoading(StartProgress.Kingdom);
            await Task.Yield();
            await game.AfterWorldCreated();
            Controls.PlayerData.CompleteStart();
            progress.TriggerLoadComplete();
            if (LoadingScreen.Current is { } cover) await cover.Fill();
            UI.FadeOffBlack();
        }
        catch (Exception failure)
        {
            Log.Error($"The game can't start: {failure.Message}", failure);
            StartFailure.Show();
        }
    }
}
