namespace Brimvale.DTO;

/// <summary>The authored roots that the game starts from.</summary>
public interface IGameDTO
{
    DTOConfig<GameConfig> GameConfig { get; set; }
    DTOConfig<PlayerData> TemplatePlayerData { get; set; }
    DTOConfig<PlayerWorldData> TemplateWorld { get; set; }
    DTOConfig<ParcelData> ParcelTemplate { get; set; }
}
