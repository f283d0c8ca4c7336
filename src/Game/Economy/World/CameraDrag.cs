using Halcyforge.Controls.Models;

namespace Brimvale;

/// <summary>Moves the view along the kingdom: it follows the finger, glides on, and springs back at the ends.</summary>
public sealed partial class CameraDrag(Camera camera) : Component
{
    private const float FollowSpeed = 10;
    private const float GlideSpeed = 2.5f;
    private const float ReleaseFactor = 6;
    private const float SpringSeconds = 0.8f;
    private const float RevealSeconds = 0.6f;

    /// <summary>From the battlefield's rest, in units: farther up the player looks at the fields.</summary>
    private const float HalfInSight = 6.5f;

    /// <summary>From the battlefield's rest, in units: farther up the fight is out of sight.</summary>
    private const float OutOfSight = 9;

    /// <summary>From the battlefield's rest, in units: the upper edge of a picture with the towers and who stands on them.</summary>
    private const float WallInSight = 17.1f;

    /// <summary>The road on both sides of the fields is always seen; a wide window shows more of the land.</summary>
    private static readonly Vector2 inSight = new(12.21f, 22.2f);

    /// <summary>The touch counts double, since the view itself moves under it: steps over a half would overshoot.</summary>
    private const float LongestStep = 0.5f;

    private GameCamera? _entity;
    private bool _enabled = true;
    private bool _isSpringing;
    private bool _movedUp;
    private float _speed;
    private float _offset;
    private Vector2 _first;
    private Vector2 _previous;
    private Vector2? _current;
    private float _lastY;

    public static CameraDrag? instance
    {
        get => Session.Current.CameraDrag;
        private set => Session.Current.CameraDrag = value;
    }

    /// <summary>The finger holds the kingdom.</summary>
    public bool touchBegan { get; private set; }

    /// <summary>The view goes down to minus this.</summary>
    public float bottomBorder { get; private set; }

    public Camera gameCamera => camera;

    /// <summary>Where the view rests at the castle; a long window looks a little lower.</summary>
    public float TopPosition { get; private set; }

    public float Y
    {
        get => Object.Position.Y;
        private set => Object.Position = new Vector2(Object.Position.X, value);
    }

    public bool SeesBattle => Y + bottomBorder <= OutOfSight;

    private static bool IsCovered => UI.instance.Live() is { state: not UI.State.game };

    protected override void OnCreated()
    {
        instance = this;
        _entity = new GameCamera(Object, inSight);
        _ = _entity.Boot([]);
        Fit();
        Y = _lastY = TopPosition;
        Runtime.Current.Screen.Resized += Fit;
    }

    protected override void OnDestroyed()
    {
        Runtime.Current.Screen.Resized -= Fit;
        if (instance == this) instance = null;
    }

    private void Fit()
    {
        var isLong = Runtime.Current.Screen.Aspect <= 0.5f;
        TopPosition = isLong ? -1.2f : 0;
        _entity?.Fit(least: isLong ? 13.5f : 0);
    }

    public void setEnable(bool enable)
    {
        _enabled = enable;
        if (!enable) _speed = _offset = 0;
    }

    public void SetBottomPosition(float bottom) => bottomBorder = bottom;

    /// <summary>Ends any glide.</summary>
    public void StopCamera()
    {
        _lastY = Y;
        _current = null;
        _wheelGoal = null;
    }

    public void JumpToPosition(float y)
    {
        Y = y;
        StopCamera();
    }

    public void resetGameCamera() => Y = TopPosition;

    public void TweenCamera(float y, float seconds)
    {
        UI.SetPressedUIElement(true);
        StopCamera();
        Motion.Cancel(Object);
        Object.Move(new Vector2(Object.Position.X, y), seconds).With(Ease.OutCubic).Then(() =>
        {
            StopCamera();
            UI.SetPressedUIElement(false);
        });
    }

    /// <summary>Where the view has something of the kingdom in its middle, or the whole fight to which it belongs.</summary>
    public float FindSight(Component thing)
    {
        var bottom = -MathF.Max(bottomBorder, -TopPosition);
        if (thing.Object.GetInParents<BattleField>() != null) return bottom;
        var height = PointingHand.PlaceOf(thing).Y / Runtime.Current.Screen.Height;
        return Math.Clamp(Y - (height - 0.5f) * 2 * camera.Size, bottom, TopPosition);
    }

    /// <summary>Goes the last bit down to a battlefield that is half in sight, unless the player is busy with something else.</summary>
    public void RevealBattlefield()
    {
        if (touchBegan || IsCovered || Y + bottomBorder is < 0.3f or > HalfInSight) return;
        TweenCamera(-bottomBorder, RevealSeconds);
    }

    /// <summary>Takes in the battle and the towers above it, unless the player looks elsewhere.</summary>
    public void ShowTowers()
    {
        if (touchBegan || IsCovered || Y + bottomBorder > HalfInSight) return;
        TweenCamera(Math.Max(WallInSight - camera.Size, 0) - bottomBorder, RevealSeconds);
    }

    protected override void OnFrame()
    {
        if (!_enabled) return;
        if (UI.pressUIElement || IsCovered)
        {
            touchBegan = false;
            return;
        }
        var input = Runtime.Current.Input;
        if (input.WasPressed && !input.IsOnInterface) Begin(input.Position);
        else if (input.WasReleased && touchBegan) Release();
        if (touchBegan) (_previous, _current) = (_current ?? _first, ToWorld(input.Position));
    }

    protected override void OnAfterFrame()
    {
        if (!_enabled || UI.pressUIElement) return;
        if (_wheelGoal != null) GlideToWheel();
        else if (_current is { } touch) Glide(touch);
    }

    private void Begin(Vector2 pixel)
    {
        Motion.Cancel(Object);
        _wheelGoal = null;
        _isSpringing = false;
        touchBegan = true;
        _lastY = Y;
        _first = _previous = ToWorld(pixel);
        _current = _first;
        _offset = _first.Y - Y;
    }

    /// <summary>Throws the view on in its direction; a finger that stood still stops it.</summary>
    private void Release()
    {
        touchBegan = false;
        var touch = _current ?? _previous;
        if (touch == _previous)
        {
            _speed = _offset = 0;
            return;
        }
        _speed = GlideSpeed;
        var way = MathF.Abs(touch.Y - _previous.Y) * ReleaseFactor;
        _current = touch with { Y = touch.Y + (_movedUp ? -way : way) };
    }

    private void Glide(Vector2 touch)
    {
        var goal = _first.Y - (touch.Y - _first.Y + _offset);
        var step = Math.Clamp((touchBegan ? FollowSpeed : _speed) * Time.Delta, 0, LongestStep);
        var y = Y + (goal - Y) * step;
        if (!_isSpringing)
        {
            if (touchBegan || (y <= TopPosition && y >= -bottomBorder)) Y = y;
            else SpringBack(y);
        }
        _movedUp = Y > _lastY;
        _lastY = Y;
    }

    private void SpringBack(float y)
    {
        _isSpringing = true;
        var end = bottomBorder > 0 && y < -bottomBorder ? -bottomBorder : TopPosition;
        Object.Move(new Vector2(Object.Position.X, end), SpringSeconds).With(Ease.OutQuart);
    }

    /// <summary>The place under a touch with its height doubled, so that the kingdom keeps up with the finger that moves it.</summary>
    private Vector2 ToWorld(Vector2 pixel)
    {
        var screen = Runtime.Current.Screen;
        var up = 1 - pixel.Y / screen.Height;
        return new Vector2((pixel.X / screen.Width - 0.5f) * 2 * camera.Size * screen.Aspect, Y + camera.Size * (4 * up - 1));
    }

    public static SceneObject Build()
    {
        var camera = new Camera();
        return new SceneObject("GameCamera", camera, new CameraDrag(camera));
    }
}

public sealed partial class Session
{
    internal CameraDrag? CameraDrag;
}
