namespace Brimvale;

/// <summary>The left drummer stands by the collectors' road, and to his beat they carry more.</summary>
public sealed class CollectorTrommler : Drummer
{
    private CollectorTrommler() : base(TrommlerDataService.Left, "drummer-2") { }

    public static SceneObject Build(Vector2 place) => new CollectorTrommler().Build("CollectorTrommler", place);

    protected override void BeginWork()
    {
        Drum(true);
        CollectorManager.instance.Live()?.OnTrommlerBoostEnabled();
    }

    protected override void EndWork()
    {
        Drum(false);
        CollectorManager.instance.Live()?.OnTrommlerBoostDisabled();
    }
}
