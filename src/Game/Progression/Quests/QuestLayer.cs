namespace Brimvale;

/// <summary>The king's wishes and their rewards.</summary>
public sealed class QuestLayer : LayerBase
{
    public static Box Build() => Kit.Layer(new QuestLayer(), ContentData.getLabelText("QuestLayer_Title"), Hue.Purple);
}
