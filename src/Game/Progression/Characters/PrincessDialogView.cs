namespace Brimvale;

/// <summary>The princess speaks.</summary>
public sealed class PrincessDialogView : LayerBase
{
    public void Boot()
    {
    }

    public static Box Build() => Kit.Layer(new PrincessDialogView(), ContentData.getLabelText("PrincessDialogView_Title"), Hue.Pink);
}
