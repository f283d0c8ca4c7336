namespace Brimvale.Desktop;

/// <summary>Resizes the window; the picture follows it.</summary>
public sealed class OwnWindowSize(GameWindow window) : WindowSize
{
    protected override void Set(int width, int height) => window.Resize(width, height);
}
