namespace Brimvale;

/// <summary>Everything that can be bought.</summary>
public sealed class Shop : LayerBase
{
    public static Box Build() => Kit.Layer(new Shop(), ContentData.getLabelText("Shop_Title"), Hue.Green);
}
