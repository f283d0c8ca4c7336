namespace Brimvale;

/// <summary>Sound, quality and what else the player may choose.</summary>
public sealed class SettingLayer : LayerBase
{
    public static Box Build() => Kit.Layer(new SettingLayer(), ContentData.getLabelText("SettingLayer_Title"), Hue.Blue);
}
