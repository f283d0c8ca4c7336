namespace Brimvale.Desktop;

/// <summary>The system has no window to give. The message is for the player.</summary>
internal sealed class NoWindowException(string message) : Exception(message);
