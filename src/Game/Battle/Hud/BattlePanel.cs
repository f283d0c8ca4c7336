namespace Brimvale;

/// <summary>The boss waits: shows whether the army is strong enough, and the button that starts the fight.</summary>
public sealed partial class BattlePanel : Component
{
    [field: ThreadStatic]
    public static BattlePanel? Current { get; private set; }

    public void Init()
    {
    }

    public void Show() => Active = true;

    public void Hide() => Active = false;

    protected override void OnCreated() => Current = this;
}
