namespace Brimvale;

/// <summary>Chooses who carries the gold.</summary>
public sealed class AbholerSelectView : LayerBase
{
    public void Boot()
    {
    }

    public static Box Build() => Kit.Layer(new AbholerSelectView(), ContentData.getLabelText("AbholerSelectView_Title"), Hue.Blue);
}
