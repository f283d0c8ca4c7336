namespace Brimvale;

/// <summary>Friends and what they bring.</summary>
public sealed class SocialCenter : LayerBase
{
    public void Boot()
    {
    }

    public static Box Build() => Kit.Layer(new SocialCenter(), ContentData.getLabelText("SocialCenter_Title"), Hue.Pink);
}
