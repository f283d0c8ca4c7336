namespace Brimvale;

public enum ChestSkin
{
    defaultSkin,
    wood,
    silver,
    golden,
    epic,
    crown,
}
