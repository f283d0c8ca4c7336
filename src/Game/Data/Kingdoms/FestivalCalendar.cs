namespace Brimvale.DTO;

/// <summary>The festivals of a year, which come back every year. They are the live events where nobody publishes others.</summary>
public sealed class FestivalCalendar
{
    /// <summary>Ids of its kingdoms hold the year, so that last year's save is none for this year's.</summary>
    private const int IdsOfYear = 100;

    public List<Festival> Festivals { get; set; } = null!;

    /// <summary>The events of the year, the one before and the one after.</summary>
    public EventCollection Around(int year, FormulaCollection usual) => new()
    {
        Events = [.. Enumerable.Range(year - 1, 3).SelectMany(_ => Festivals, (each, festival) => festival.In(each, each * IdsOfYear + Festivals.IndexOf(festival), usual))],
    };
}

/// <summary>A kingdom that is open for some days of the year, with a look, a field and prices of its own.</summary>
public sealed class Festival
{
    /// <summary>Begins its text ids.</summary>
    public string Name { get; set; } = null!;

    /// <summary>Month and day, such as [6, 18], at ten in the morning.</summary>
    public int[] Begins { get; set; } = null!;

    public int Days { get; set; }
    public int WorldThemeIndex { get; set; }
    public ParcelDefinitionResource ParcelResource { get; set; }
    public float PrestigeValue { get; set; }
    public int CrownsReward { get; set; }

    /// <summary>What fields, collectors and knights cost, as a part of the usual price.</summary>
    public double FieldPrices { get; set; } = 1;
    public double CollectorPrices { get; set; } = 1;
    public double KnightPrices { get; set; } = 1;

    internal EventConfig In(int year, int id, FormulaCollection usual)
    {
        var (context, rows) = (usual.FormulaContext, usual.FormulaExtensions.Clone());
        context.ParcelPriceStart *= FieldPrices;
        context.AbholerPriceStart *= CollectorPrices;
        context.KnightPriceStart *= KnightPrices;
        rows.DeriveRows(context);
        var start = new DateTime(year, Begins[0], Begins[1], 10, 0, 0, DateTimeKind.Utc);
        return new()
        {
            Name = $"{Name} {year}",
            KingdomId = id,
            StartTime = start,
            EndTime = start.AddDays(Days),
            FormulaContext = context,
            FormulaExtensions = rows,
            PrestigeConfig = new()
            {
                WorldId = id,
                Index = id,
                Name = Name,
                WorldThemeIndex = WorldThemeIndex,
                ParcelResource = ParcelResource,
                PrestigeValue = PrestigeValue,
                CrownsReward = CrownsReward,
            },
        };
    }
}
