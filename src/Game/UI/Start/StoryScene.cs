using Halcyforge;
using Halcyforge.Controls.Entities;

namespace Brimvale;

/// <summary>A story that is told in a scene of its own, before or over the game.</summary>
internal sealed class StoryScene(string scene) : APIModel, IScene
{
    public StoryAnimation Story { get; private set; } = null!;

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        var service = await SetupServices<ISceneService>();
        await service.LoadScene(scene);
        Story = service.GetView<StoryAnimation>()!;
    }
}
