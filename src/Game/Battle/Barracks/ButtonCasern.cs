namespace Brimvale;

/// <summary>Opens the barracks from the battlefield.</summary>
public sealed partial class ButtonCasern : Component
{
}
