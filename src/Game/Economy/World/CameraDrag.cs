namespace Brimvale;

/// <summary>Moves the view along the kingdom.</summary>
public sealed partial class CameraDrag : Component
{
    [field: ThreadStatic]
    public static CameraDrag? instance { get; private set; }

    protected override void OnCreated() => instance = this;

    public void setEnable(bool enable) => throw new NotImplementedException();

    public void StopCamera() => throw new NotImplementedException();

    public void JumpToPosition(float y) => throw new NotImplementedException();

    public void SetBottomPosition(float bottom) => throw new NotImplementedException();

    public void SetTargetCamera(bool forceApplicationCamera) => throw new NotImplementedException();

    public void TweenCamera(float y, float seconds) => throw new NotImplementedException();

    public void resetGameCamera() => throw new NotImplementedException();
}
