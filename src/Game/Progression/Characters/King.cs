namespace Brimvale;

/// <summary>The king, who sleeps until somebody wakes him.</summary>
public sealed partial class King : Component
{
    public void Init() => UI.SetCurrentKing(this);
}
