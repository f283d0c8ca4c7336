using System.Numerics;

namespace Brimvale.Engine;

/// <summary>
/// Puts a root <see cref="Box"/> onto the window, in front of the world. At least 1080 x 1920 design pixels are always seen; a
/// longer or wider window shows more.
/// </summary>
public sealed class Canvas : Component, IView
{
    public static readonly Vector2 Reference = new(1080, 1920);

    /// <summary>The window in design pixels.</summary>
    public Vector2 Size => new Vector2(Screen.Width, Screen.Height) / Scale;

    public Matrix3x2 ViewMatrix => Matrix3x2.CreateScale(Scale) * Matrix3x2.CreateTranslation(Screen.Width / 2f, Screen.Height / 2f);

    private static Screen Screen => Runtime.Current.Screen;

    private static float Scale => Math.Min(Screen.Width / Reference.X, Screen.Height / Reference.Y);

    protected internal override void OnEnabled()
    {
        Screen.Resized += Refresh;
        Refresh();
    }

    protected internal override void OnDisabled() => Screen.Resized -= Refresh;

    private void Refresh() => Box?.ContentChanged();
}
