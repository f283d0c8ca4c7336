namespace Brimvale;

/// <summary>The way from kingdom to kingdom.</summary>
public sealed class Map : LayerBase
{
    public static Box Build() => Kit.Layer(new Map(), ContentData.getLabelText("Map_Title"), Hue.Blue);
}
