namespace Halcyforge.Controls.Entities;

/// <summary>An entity that looks at the world.</summary>
public interface ICamera : IAPIEntity<ICameraService>
{
    /// <summary>Carries the camera's view.</summary>
    SceneObject Source { get; }
}

/// <summary>Places in the world are units, those on the screen are pixels.</summary>
public interface ICameraQuery : IQueryService
{
    Vector2 Position { get; set; }

    Vector2 ScreenToWorldPoint(Vector2 point);

    Vector2 WorldToScreenPoint(Vector2 point);

    /// <summary>The object moves with the camera.</summary>
    void AddChild(SceneObject item);
}

public interface ICameraService : IAPIEntityService, ICameraQuery
{
    Camera Cam { get; }

    void SwitchOnOff(bool onOff);

    /// <summary>Half the height that is seen, in units.</summary>
    void SetOrthoSize(float val);
}

/// <summary>An entity that has an area which must be seen, whatever the window.</summary>
public interface ICameraSize : IAPIEntity<ICameraSizeService>
{
    Vector2 Area { get; }
}

public interface ICameraSizeService : IAPIEntityService
{
    /// <summary>Half the height that has to be seen, in units.</summary>
    float GetOrthSize();
}

/// <summary>An entity whose camera may be the one through which the player looks.</summary>
public interface IMainCamera : IAPIEntity<IMainCameraService>;

/// <summary>The camera of the moment, for whoever only asks for places.</summary>
public interface IMainCameraService : IAPIEntityService, IQueryService
{
    ICameraQuery Current { get; }

    void AddMainCamera(ICameraService svc);
}
