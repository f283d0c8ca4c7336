namespace Brimvale.Desktop;

/// <summary>The system has no window to give, or the game's own files are damaged. The message is for the player.</summary>
internal sealed class CannotBeginException(string message) : Exception(message);
