namespace Brimvale.DTO;

public enum ParcelDefinitionResource
{
    Wheat,
    Wood,
    Wool,
    Stone,
    Pond,
    Gold,
    Sand,
    Fruits,
    Crystals,
}
