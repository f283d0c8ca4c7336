namespace Brimvale;

/// <summary>A crystal that stands for a running boost.</summary>
public sealed partial class Crystal : Component
{
    public void BootCrystal() => throw new NotImplementedException();
}
