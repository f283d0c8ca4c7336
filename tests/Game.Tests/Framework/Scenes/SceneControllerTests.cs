/*
 * Checks that an entity can load a scene of its own beside the open one, and that hiding, showing
 * and destroying it affects only what belongs to that scene. Stage loads the registered scene in
 * Boot; its service then finds views and takes in further objects.
 */
using Brimvale.Engine;
using Halcyforge;
using Halcyforge.Controls.Entities;
using Xunit;

namespace Brimvale.Tests;

public class SceneControllerTests
{
    [Fact]
    public void An_entity_has_a_scene_beside_the_open_one_that_ends_with_it() => GameHost.Play(game =>
    {
        game.Wait(0.1);
        var scenes = game.Runtime.Scenes;
        scenes.Register("Stage", () => new SceneObject("Floor"), () => new SceneObject("Play", new SceneObject("Actor", new Actor()) { Active = false }));
        var (first, second) = (new Stage(), new Stage());
        // Select is lazy, so the second boot starts only after the first has finished. WaitUntil
        // plays the frames that loading needs.
        foreach (var boot in new[] { first, second }.Select(entity => entity.Boot([]))) game.WaitUntil(() => boot.IsCompleted, "the scene is there");
        var scene = ((IScene)first).Service;

        // The actor is counted although its object is inactive.
        Assert.Equal(("Stage", 1), (scene.Name, scene.GetViews<Actor>().Count));
        Assert.Null(scene.GetView<StartPage>());
        // Both entities named the same scene and share one copy of it.
        Assert.Same(scene.GetView<Actor>(), ((IScene)second).Service.GetView<Actor>());
        Assert.NotNull(StartPage.Current);

        var prop = new SceneObject("Prop");
        scene.AddObjectToScene(prop);
        scene.Hide();
        Assert.Equal((false, false), (prop.IsActive, scenes.Roots.Single(root => root.Name == "Floor").IsActive));
        scene.Show();
        Assert.True(prop.IsActive);

        first.Destroy();
        // The added object ends with the scene's own roots, though second still lives.
        Assert.Equal((true, false), (prop.IsDestroyed, scenes.Roots.Any(root => root.Name is "Floor" or "Play")));
    });

    private sealed class Actor : Component;

    private sealed class Stage : APIModel, IScene
    {
        public override async Task Boot(IReadOnlyList<object> arguments) => await (await SetupServices<ISceneService>()).LoadScene("Stage");
    }
}
