namespace Brimvale;

/// <summary>Runs the mega booster.</summary>
public sealed partial class BoosterManager : Component
{
    public void InitMegaBooster() => throw new NotImplementedException();
}
