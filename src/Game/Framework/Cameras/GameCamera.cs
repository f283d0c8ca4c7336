using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Models;

/// <summary>The camera through which the player looks, and what he must see of the world.</summary>
public sealed class GameCamera(SceneObject source, Vector2 area) : APIModel, ICamera, ICameraSize, IMainCamera
{
    public SceneObject Source => source;

    public Vector2 Area => area;

    public override async Task Boot(IReadOnlyList<object> arguments)
    {
        var main = await SetupServices<IMainCameraService>();
        await SetupServices<ICameraSizeService>();
        main.AddMainCamera(await SetupServices<ICameraService>());
        Fit();
    }

    /// <summary>After the window changed its size.</summary>
    /// <param name="least">Some windows show more.</param>
    public void Fit(float least = 0) => Service<ICameraService>().SetOrthoSize(MathF.Max(least, Service<ICameraSizeService>().GetOrthSize()));
}
