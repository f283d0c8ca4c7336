namespace Brimvale;

/// <summary>Lets the drums in the music come to the fore while a drummer works.</summary>
public sealed class TrommlerBackgroundMusic : Component
{
    protected override void OnFrame()
    {
        var isDrumming = TrommlerDataService.IsTrommlerWorking(TrommlerDataService.Right) || TrommlerDataService.IsTrommlerWorking(TrommlerDataService.Left);
        SoundFX.Approach(isDrumming ? 1 : 0, "TrommlerMusic");
    }
}
