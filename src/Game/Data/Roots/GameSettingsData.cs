namespace Brimvale.DTO;

/// <summary>A copy of the player's settings; those in force have a file of their own.</summary>
public sealed class GameSettingsData
{
    public int quality { get; set; }
    public bool acceptPrivacy { get; set; }
    public bool IsMusicMute { get; set; }
    public bool IsSFXMute { get; set; }
    public int ToolTipsOnVal { get; set; }
    public bool IsToolTipsOn => ToolTipsOnVal is 0 or 1;
}
