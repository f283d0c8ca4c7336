using System.Text.Json.Serialization;

namespace Brimvale;

/// <summary>What the player has set for this device, whatever the save.</summary>
public sealed class GameSettingData
{
    /// <summary>From 1 (plain) to 5 (60 pictures a second).</summary>
    public int quality { get; set; } = 4;

    public bool acceptPrivacy { get; set; }

    public bool IsMusicMute { get; set; }

    public bool IsSFXMute { get; set; }

    public bool IsRemindersMute { get; set; }

    /// <summary>0: never changed, 1: on, -1: off.</summary>
    public int ToolTipsOnVal { get; set; }

    [JsonIgnore]
    public bool IsToolTipsOn => ToolTipsOnVal is 0 or 1;
}
