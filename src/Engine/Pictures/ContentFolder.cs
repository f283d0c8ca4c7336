namespace Brimvale.Engine;

/// <summary>What designers change without writing code: art, texts, balance, sounds. Lies beside the program.</summary>
public static class ContentFolder
{
    public static string File(string name) => Path.Combine(AppContext.BaseDirectory, "content", name);
}
