using Halcyforge;
using Halcyforge.Controls;

namespace Brimvale;

/// <summary>What entities can ask for, from the start page on.</summary>
public static class GameServices
{
    public static void Register(IoCContainer container)
    {
        container.Register<IGameDTO>(() => new GameBalance(ContentFolder.File("balance"))).AsSingleton();
        new HalcyforgeControlsBoot().Boot(container);
        new Controls.ControlsBoot().Boot(container);
    }
}
