namespace Brimvale;

/// <summary>The laboratory.</summary>
public sealed class BoostResearch : LayerBase
{
    public void Boot()
    {
    }

    public static Box Build() => Kit.Layer(new BoostResearch(), ContentData.getLabelText("BoostResearch_Title"), Hue.Purple);
}
