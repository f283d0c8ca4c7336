namespace Brimvale;

/// <summary>The window's size as the player, or a developer, may set it. Without a window the picture takes it.</summary>
public class WindowSize
{
    private (int Width, int Height)? _first;

    /// <summary>How much of the size that it had when somebody first asked.</summary>
    public float Part => MathF.Min(1, Runtime.Current.Screen.Width / (float)First.Width);

    private (int Width, int Height) First => _first ??= (Runtime.Current.Screen.Width, Runtime.Current.Screen.Height);

    public void Scale(float part) => Set((int)(part * First.Width), (int)(part * First.Height));

    protected virtual void Set(int width, int height) => Runtime.Current.Screen.Resize(width, height);
}
