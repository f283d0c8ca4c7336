namespace Brimvale;

/// <summary>Takes a text that the player can paste elsewhere. Without a window it only keeps it.</summary>
public class Clipboard
{
    public string Text { get; private set; } = "";

    /// <summary>False when the system doesn't take it.</summary>
    public virtual bool Copy(string text)
    {
        Text = text;
        return true;
    }
}
