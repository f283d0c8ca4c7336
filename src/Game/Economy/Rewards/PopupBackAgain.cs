namespace Brimvale;

/// <summary>Pays what the kingdom earned while the player was away.</summary>
public sealed class PopupBackAgain : Popup;
