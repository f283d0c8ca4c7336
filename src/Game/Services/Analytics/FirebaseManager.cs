namespace Brimvale;

/// <summary>Tells what happens in the game to whoever listens.</summary>
public static partial class FirebaseManager
{
    public static void SetCustomEvent(string name, params (string Name, object Value)[] parameters)
    {
    }
}
