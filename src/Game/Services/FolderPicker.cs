namespace Brimvale;

/// <summary>The system's own dialog for a folder. Without a window there is none, and the player types the path.</summary>
public class FolderPicker
{
    public virtual bool IsAvailable => false;

    /// <param name="chosen">On the game's thread; not at all when the player thinks better of it.</param>
    /// <param name="failed">On the game's thread, when the system has no such dialog.</param>
    public virtual void Choose(Action<string> chosen, Action failed) { }
}
