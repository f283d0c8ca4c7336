/*
 * Holds the settings of popups in one mixed list, from which a caller picks by class.
 */
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Brimvale.DTO;

public sealed class PopupCollection
{
    public List<PopupConfig> Popups { get; set; } = null!;

    /// <summary>
    /// Gives the first entry of the class or of one derived from it, or null when there is none.
    /// </summary>
    public T? Get<T>() where T : PopupConfig => Popups.OfType<T>().FirstOrDefault();
}

/// <summary>
/// Kind in the JSON chooses the class, so a new subclass needs its own line here.
/// </summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = "Kind")]
[JsonDerivedType(typeof(GlobalBoostsPopup), "GlobalBoosts")]
[JsonDerivedType(typeof(AvailableParcelsPopup), "AvailableParcels")]
public class PopupConfig;

/// <summary>How the global boosts screen shows its invitation to the shop.</summary>
public sealed class GlobalBoostsPopup : PopupConfig
{
    public Picture GrayCrystal { get; set; }
    [JsonConverter(typeof(HexColour))] public SKColor GrayColor { get; set; }
    [TextId] public string MoreBoosterHeadline { get; set; } = null!;
    [TextId] public string MoreBoosterSubline { get; set; } = null!;
}

public sealed class AvailableParcelsPopup : PopupConfig;
