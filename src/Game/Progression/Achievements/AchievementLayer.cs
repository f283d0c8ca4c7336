namespace Brimvale;

/// <summary>What the player has achieved and may collect.</summary>
public sealed class AchievementLayer : LayerBase
{
    public static Box Build() => Kit.Layer(new AchievementLayer(), ContentData.getLabelText("AchievementLayer_Title"), Hue.Orange);
}
