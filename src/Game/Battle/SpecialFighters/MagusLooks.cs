namespace Brimvale;

/// <summary>How screens name and show the special fighters.</summary>
public static class MagusLooks
{
    /// <summary>His face in a square frame; hats stick out.</summary>
    public static string PictureOf(MagusConfig fighter) => KnightLooks.PictureOf(fighter.KnightId);

    public static string NameOf(MagusConfig fighter) => ContentData.getLabelText(BoostResearchService.Get(fighter.ResearchType)!.TitleKey);

    public static string LineOf(MagusConfig fighter) => ContentData.getLabelText(BoostResearchService.Get(fighter.ResearchType)!.DescKey);
}
