namespace Brimvale;

/// <summary>The way from kingdom to kingdom, and how near the next one is.</summary>
public sealed class Map : LayerBase
{
    private static readonly string[] islands = ["meadow", "frost", "desert", "autumn", "twilight"];

    public static Box Build()
    {
        var kingdoms = GameDataService.GameConfig.PrestigeConfigCollection.GetAllEnabled();
        var screen = Kit.Layer(new Map(), ContentData.getLabelText("Map_Title"), Hue.Blue, [.. kingdoms.Select(BuildKingdom)]);
        screen.AddCounters(CurrencyType.Crowns);
        if (!PrestigeService.IsLastWorld()) screen.AddFoot(220, NextKey.Build().At(Anchor.Fill));
        return screen;
    }

    private static Row BuildKingdom(PrestigeConfig kingdom)
    {
        var (isHere, isLocked) = (kingdom == PrestigeService.GetCurrent(), kingdom.Index > GameDataService.PlayerData.PrestigeIndex);
        var island = Kit.Portrait("Island", isLocked ? Hue.Grey : Hue.Blue, "world/island-" + islands[Math.Clamp(kingdom.WorldThemeIndex, 0, islands.Length - 1)]).Sized(260, 180);
        var texts = new Column("Texts", Kit.Title("Name", kingdom.Name, 46), Kit.Text("Income", ContentData.getLabelText("PopupParcel_Resource_Ertrag", kingdom.PrestigeValue), 32));
        var state = isHere ? Kit.Text("Here", ContentData.getLabelText("Map_Here"), 34, TextAlign.Right, Tone.Green)
            : Kit.Icon("State", isLocked ? "icons/lock" : "icons/check", 84);
        return isLocked ? Kit.LockedCard(kingdom.Name, island, texts.Growing(), state) : Kit.ListRow(kingdom.Name, island, texts, state);
    }
}
