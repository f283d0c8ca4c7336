namespace Brimvale;

/// <summary>
/// The drummers' rounds: they rest, wait for a tap and drum. Which of these it is follows from the times in their records, so a
/// round goes on while the game is closed.
/// </summary>
public static class TrommlerDataService
{
    /// <summary>He walks to a field and drums for its workers.</summary>
    public const int Right = 0;

    /// <summary>He drums for the collectors.</summary>
    public const int Left = 1;

    private static List<TrommlerPlayerData> Drummers => DataService.data.Trommler;

    private static TrommlerConfigCollection Catalogue => GameDataService.GameConfig.TrommlerConfigCollection;

    private static DateTime Now => TimeService.Current.UTCTime;

    /// <summary>Once for each world, before its income is worked out.</summary>
    public static void Init()
    {
        foreach (var drummer in Drummers) Follow(drummer);
        ApplyToCollectors();
    }

    public static TrommlerPlayerData? GetTrommlerById(int id) => Drummers.Find(id, static (drummer, id) => drummer.ID == id);

    public static bool IsTrommlerWorking(int id) => GetTrommlerById(id) is { TrommlerState: TrommlerState.active };

    /// <summary>The player has bought him, and he hasn't come yet.</summary>
    public static bool IsTrommlerUnlocked(int id) =>
        !Catalogue.IsDeactivated && GetTrommlerById(id) is null or { TrommlerState: TrommlerState.inactive }
        && Catalogue.Get(id) is { } config && ShopPlayerDataService.HasPurchasedItem(config.ShopItemName);

    /// <summary>Seconds of his rest that are left.</summary>
    public static double GetTrommlerRestTime(TrommlerPlayerData drummer) =>
        Math.Max(0, (Catalogue.Get(drummer.ID)?.CooldownTime ?? 0) - Spans.Between(drummer.StartTime, Now).TotalSeconds);

    /// <summary>Seconds of his drumming that are left.</summary>
    public static double GetTrommlerWorkingTime(TrommlerPlayerData drummer) =>
        Math.Max(0, drummer.Duration - Spans.Between(drummer.StartWorkingTime, Now).TotalSeconds);

    /// <summary>He has just been bought, and comes rested.</summary>
    public static TrommlerPlayerData ActivateTrommler(int id)
    {
        QuestService.UnlockCooldown(Quest.QuestType.Trommler);
        var drummer = GetTrommlerById(id);
        if (drummer == null) Drummers.Add(drummer = new TrommlerPlayerData { ID = id });
        Rest(drummer, Now - Spans.Seconds(Catalogue.Get(id)!.CooldownTime));
        return drummer;
    }

    /// <summary>Ends his rest or his work when the time is up. Asked every frame.</summary>
    public static void Follow(TrommlerPlayerData drummer)
    {
        if (drummer.TrommlerState == TrommlerState.active && GetTrommlerWorkingTime(drummer) <= 0)
        {
            // While the game was closed he has rested already.
            Rest(drummer, (DateTime)drummer.StartWorkingTime + Spans.Seconds(drummer.Duration));
            if (drummer.ID == Left) ApplyToCollectors();
        }
        if (drummer.TrommlerState == TrommlerState.cooldown && GetTrommlerRestTime(drummer) <= 0) drummer.TrommlerState = TrommlerState.wait;
    }

    /// <summary>Draws where, how long and how well he drums next: once for each round, so that he keeps to what the player was told.</summary>
    public static void UpdateTrommlerWorkData(TrommlerPlayerData drummer)
    {
        if (!drummer.AllowedToShuffleWorkData) return;
        var config = Catalogue.Get(drummer.ID)!;
        var field = DrawField();
        (drummer.WorkingOnParcel, drummer.ParcelId) = (field.slotName, field.id);
        (drummer.Duration, drummer.BoostFactor) = (config.GetRandomDuration(), config.GetRandomBoostFactor());
        drummer.AllowedToShuffleWorkData = false;
    }

    /// <summary>He sets to work, rested or not.</summary>
    public static void OnTrommlerWorking(TrommlerPlayerData drummer)
    {
        UpdateTrommlerWorkData(drummer);
        drummer.TrommlerState = TrommlerState.active;
        drummer.StartWorkingTime = Now;
        if (drummer.ID == Left) ApplyToCollectors();
        QuestService.UpdateByUsedQuestValue(1, Quest.QuestType.Trommler);
    }

    private static void Rest(TrommlerPlayerData drummer, DateTime since)
    {
        drummer.TrommlerState = TrommlerState.cooldown;
        drummer.StartTime = since;
        drummer.AllowedToShuffleWorkData = true;
    }

    private static void ApplyToCollectors()
    {
        var factor = GetTrommlerById(Left) is { TrommlerState: TrommlerState.active } drummer ? drummer.BoostFactor : 1;
        if (DataService.data.collectorCapacityBoosterFactor == factor) return;
        DataService.data.collectorCapacityBoosterFactor = factor;
        if (World.Exists) News.EconomyChanged();
    }

    /// <summary>Each kind of field is as likely as the others, however many there are of it. Only those that are worked count.</summary>
    private static ParcelData DrawField()
    {
        var kinds = DataService.data.ParcelDataCollection.ParcelDatas
            .Where(field => field.parcelState == ParcelData.ParcelState.active)
            .GroupBy(field => field.slotName, StringComparer.OrdinalIgnoreCase)
            .Select(kind => kind.ToList())
            .ToList();
        var fields = kinds[Chance.Random.Next(kinds.Count)];
        return fields[Chance.Random.Next(fields.Count)];
    }
}
