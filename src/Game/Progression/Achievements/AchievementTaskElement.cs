namespace Brimvale;

/// <summary>One step of a task on the board.</summary>
public sealed class AchievementTaskElement : TouchArea
{
    private const float Faded = 0.35f;
    private const float Size = 128;

    private readonly AchievementTasks _board;
    private readonly Image _ground = new("interface/task-open");
    private readonly Box _icon;
    private readonly Box _check = Kit.Icon("Check", "icons/check", 48);
    private readonly Box _mark = Kit.Alert();

    public AchievementTaskElement(AchievementTasks board, AchievementsTaskProgress task, int step)
    {
        (_board, Task, Step) = (board, task, step);
        _icon = Build($"{task.Task.Icon}");
        (_check.Anchor, _check.Margin, _check.Floats) = (Anchor.BottomRight, new Margin(0, 0, 4, 8), true);
        Clicked += OnTapped;
    }

    public AchievementsTaskProgress Task { get; }

    public int Step { get; }

    public bool IsCompleted => Task.IsCompleted(Step);

    public bool IsClaimable => Task.IsClaimable(Step);

    public void Show(bool isChosen)
    {
        _ground.Picture = IsClaimable ? "interface/task-ready" : isChosen ? "interface/task-chosen" : "interface/task-open";
        _icon.Alpha = IsClaimable || IsCompleted || isChosen ? 1 : Faded;
        _check.Active = IsCompleted;
        _mark.Active = IsClaimable;
    }

    public Box Build() => new($"{Task.Name}{Step}", this, _ground, _icon, _check, _mark) { Height = Size };

    /// <summary>Whole people need more room than things.</summary>
    private static Box Build(string picture) => Kit.IsFace(picture) ? Kit.Portrait("Icon", Hue.Blue, picture).Sized(92, 92)
        : Kit.Icon("Icon", picture, picture.StartsWith("characters/", StringComparison.Ordinal) ? 108 : 80);

    private void OnTapped()
    {
        SoundFX.PlaySound("ButtonClick");
        _board.OnTapped(this);
    }
}
