namespace Brimvale;

/// <summary>The window's size as the player, or a developer, may set it. Without a window the picture takes it.</summary>
public class WindowSize
{
    private (int Width, int Height)? _first;

    /// <summary>A part of the size that the game started with.</summary>
    public void Scale(float part)
    {
        var screen = Runtime.Current.Screen;
        var (width, height) = _first ??= (screen.Width, screen.Height);
        Set((int)(part * width), (int)(part * height));
    }

    protected virtual void Set(int width, int height) => Runtime.Current.Screen.Resize(width, height);
}
