using Brimvale.Controls;
using Halcyforge;
using Halcyforge.Controls;
using Halcyforge.Controls.Controller;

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
            RegisterServices();
            await new BrimvalePool().Boot([]);
            var game = new BrimvaleGame();
            await game.Boot([]);
            // A frame for each of the large steps, so that the page before the kingdom goes on moving.
            await Task.Yield();
            if (!worldManager.Boot())
            {
                // Half a kingdom must not be written over the whole one.
                EngineFocusHelperController.SuppressEvents = true;
                PlayerPrefsService.FailedStarts++;
                StartFailure.Show();
                return;
            }
            await Task.Yield();
            await game.AfterWorldCreated();
            PlayerPrefsService.FailedStarts = 0;
            UI.FadeOffBlack();
        }
        catch (Exception failure)
        {
            Log.Error($"The game can't start: {failure.Message}", failure);
            StartFailure.Show();
        }
    }

    private static void RegisterServices()
    {
        // Nobody finds the entities of a kingdom that was left.
        Runtime.Current.Services.Set(new QueryLayers());
        var container = IoCContainer.Current = new IoCContainer();
        container.RegisterSingleton<IGameDTO>(() => new GameBalance(ContentFolder.File("balance")));
        new HalcyforgeControlsBoot().Boot(container);
        new ControlsBoot().Boot(container);
    }
}
