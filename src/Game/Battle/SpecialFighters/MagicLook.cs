using SkiaSharp;

namespace Brimvale;

/// <summary>What a special fighter sends to the orks: a beam out of a staff or a mouth, or something that he throws.</summary>
/// <param name="Skin">Of the figure "magic".</param>
/// <param name="Source">The staff's tip, the mouth or the muzzle at the moment of the spell, counted from his feet.</param>
/// <param name="Beam">Missing for those who throw.</param>
/// <param name="Sounds">The beginning of the sounds' names.</param>
public sealed record MagicLook(string Skin, Vector2 Source, SKColor Number, BeamLook? Beam, string Sounds = "Magus")
{
    private static readonly BeamLook stars = new(new(0xff2f86d8), new(0xff8fe6ff), SKColors.White, 12, 16);
    private static readonly BeamLook leaves = new(new(0xff3f8a2c), new(0xff9fe05a), new(0xfff4ffd0), 12, 18);
    private static readonly BeamLook redFire = new(new(0xffb8321f), new(0xffff8a2c), new(0xffffe58a), 14, 70);
    private static readonly BeamLook greenFire = new(new(0xff2f7f2c), new(0xff8fe03f), new(0xfff6ffb0), 16, 100);

    private static readonly MagicLook[] all =
    [
        new("wizard", new(104, -103), new(0xffa8ecff), stars),
        new("shaman", new(117, -108), new(0xffffb36b), null),
        new("musketeer", new(125, -88), new(0xffffe27a), null),
        new("dragon-left", new(65, -75), new(0xffffb36b), redFire, "Dragon"),
        new("druid", new(-107, -104), new(0xffc8f58a), leaves, "Druid"),
        new("giant", new(-110, -110), new(0xfff0e0c0), null, "Druid"),
        new("cannon", new(-97, -88), new(0xffffe27a), null, "Druid"),
        new("dragon", new(-76, -94), new(0xffffe27a), greenFire, "Dragon"),
    ];

    /// <summary>By the name of the fighter's figure.</summary>
    public static MagicLook Of(string figure) => Array.Find(all, look => look.Skin == figure) ?? all[0];

    public string FlashSound => Sounds + "Flash";

    public string ExplosionSound => Sounds + "Explosion";
}

/// <summary>A beam's colours from its edge to its heart, and how wide it is at both ends, in design pixels.</summary>
public sealed record BeamLook(SKColor Edge, SKColor Light, SKColor Heart, float Start, float End);
