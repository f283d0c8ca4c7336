namespace Brimvale;

/// <summary>Boosts for the whole kingdom.</summary>
public sealed class GlobalBoosts : LayerBase
{
    public void Boot(BoosterType boosterType)
    {
    }

    public static Box Build() => Kit.Layer(new GlobalBoosts(), ContentData.getLabelText("GlobalBoosts_Title"), Hue.Orange);
}
