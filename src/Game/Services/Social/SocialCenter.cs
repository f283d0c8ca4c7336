namespace Brimvale;

/// <summary>Friends and what they bring.</summary>
public sealed class SocialCenter : LayerBase
{
    public static Box Build() => Kit.Layer(new SocialCenter(), ContentData.getLabelText("SocialCenter_Title"), Hue.Pink,
        Kit.ListRow("Invites", Kit.Portrait("Picture", Hue.Pink, "icons/heart"),
            new Column("Texts", Kit.Paragraph("Text", ContentData.getLabelText("SocialCenter_Text", GameDataService.PlayerData.Invites), 38, TextAlign.Left))));
}
