using Halcyforge.Controls.Entities;

namespace Halcyforge.Controls.Controller;

public sealed class CameraController : APIController<ICamera>, ICameraService
{
    public Camera Cam => Owner.Source.Get<Camera>() ?? throw new InvalidOperationException($"{Owner.Source.Name} carries no camera.");

    public Vector2 Position { get => Owner.Source.Position; set => Owner.Source.Position = value; }

    public Vector2 ScreenToWorldPoint(Vector2 point) => Runtime.Current.Screen.ToWorld(point);

    public Vector2 WorldToScreenPoint(Vector2 point) => Runtime.Current.Screen.ToPixel(point);

    public void AddChild(SceneObject item) => Owner.Source.Add(item);

    public void SwitchOnOff(bool onOff) => Cam.Enabled = onOff;

    public void SetOrthoSize(float val) => Cam.Size = val;
}

/// <summary>Fits an area into the window: a narrow one shows more above and below.</summary>
public sealed class CameraSizeController : APIController<ICameraSize>, ICameraSizeService
{
    public float GetOrthSize()
    {
        var (area, aspect) = (Owner.Area, Runtime.Current.Screen.Aspect);
        return area.Y / 2 * MathF.Max(1, area.X / area.Y / aspect);
    }
}

public sealed class MainCameraController : APIController<IMainCamera>, IMainCameraService
{
    private ICameraService? _current;

    public ICameraQuery Current => _current ?? throw new InvalidOperationException("Nobody looks at the world yet.");

    public void AddMainCamera(ICameraService svc) => _current = svc;
}
