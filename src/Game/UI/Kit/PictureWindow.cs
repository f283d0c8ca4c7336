namespace Brimvale;

/// <summary>Cuts a little scene off at a frame with round corners. The scene's objects count from the box's middle.</summary>
public sealed class PictureWindow : Component, IChildFrame
{
    private const float Corner = 22;

    public static Box Build(string name, SceneObject scene) =>
        new(name, new PictureWindow(), scene, new Box("Frame", new FrameLine(Corner)) { Anchor = Anchor.Fill });

    public bool LetsThrough(Vector2 point) => false;

    public void BeginChildren(Painter painter)
    {
        painter.Canvas.Save();
        painter.ClipRound(Box!.Area, Corner);
    }

    public void EndChildren(Painter painter) => painter.Canvas.Restore();
}
