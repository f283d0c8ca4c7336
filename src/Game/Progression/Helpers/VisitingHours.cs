namespace Brimvale;

/// <summary>What the rules of all who come again and again have in common. Their rest goes on while the game is closed.</summary>
internal static class VisitingHours
{
    private static DateTime Now => TimeService.Current.UTCTime;

    /// <summary>The player has him, and the kingdom is large enough.</summary>
    public static bool IsInvited(string product, int fields) =>
        DataService.data.ParcelDataCollection.ParcelDatas.Count >= fields && ShopPlayerDataService.HasPurchasedItem(product);

    /// <summary>Seconds that are left of a pause which research shortens.</summary>
    public static double RestOf(double pause, BoostResearchType research, SerializableDatetime? start) =>
        Math.Max(0, pause / BoostResearchService.GetEffectPower(research, 1) - Spans.Between(start, Now).TotalSeconds);

    /// <summary>The start of a pause that begins now, or that is over already.</summary>
    public static SerializableDatetime StartOf(double pause, bool isOver) => isOver ? Now - Spans.Seconds(pause) : Now;
}
