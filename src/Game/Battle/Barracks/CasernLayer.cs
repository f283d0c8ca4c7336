namespace Brimvale;

/// <summary>Where knights are hired and trained.</summary>
public sealed class CasernLayer : LayerBase
{
    /// <summary>0 shows the knights, -1 the left special fighter, any other the right one.</summary>
    public int SpecialFighterLayer { get; set; }

    public static Box Build() => Kit.Layer(new CasernLayer(), ContentData.getLabelText("CasernLayer_Title"), Hue.Red);
}
