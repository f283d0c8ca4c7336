namespace Brimvale;

/// <summary>The princess speaks.</summary>
public sealed class PrincessDialogView : LayerBase
{
    public static Box Build() => Kit.Layer(new PrincessDialogView(), ContentData.getLabelText("PrincessDialogView_Title"), Hue.Pink,
        Kit.ListRow("Princess", Kit.Portrait("Picture", Hue.Pink, "characters/princess").Sized(240, 280),
            new Column("Texts", Kit.Paragraph("Text", ContentData.getLabelText("PrincessDialogView_Text"), 40, TextAlign.Left))));
}
