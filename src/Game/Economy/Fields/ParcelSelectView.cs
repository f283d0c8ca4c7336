namespace Brimvale;

/// <summary>Chooses what grows on a field.</summary>
public sealed class ParcelSelectView : LayerBase
{
    public void Boot(ParcelSlot slot)
    {
    }

    public static Box Build() => Kit.Layer(new ParcelSelectView(), ContentData.getLabelText("ParcelSelectView_Title"), Hue.Green);
}
