namespace Brimvale;

/// <summary>Chooses who leads a field or the collectors.</summary>
public sealed class ManagerSelectView : LayerBase
{
    /// <summary>Without a field: for the collectors.</summary>
    public void Boot(ParcelSlot? slot)
    {
    }

    public static Box Build() => Kit.Layer(new ManagerSelectView(), ContentData.getLabelText("ManagerSelectView_Title"), Hue.Blue);
}
