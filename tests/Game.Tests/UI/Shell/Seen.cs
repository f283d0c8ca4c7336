using Brimvale.Engine;

namespace Brimvale.Tests;

/// <summary>What a player sees, found by the end of its path as taps are.</summary>
internal static class Seen
{
    /// <summary>The text that stands there; fails when it is hidden.</summary>
    public static string Read(this GameHost game, string path) => Find(game, path) switch
    {
        { } box when box.GetInChildren<Label>() is { IsActive: true } label => label.Text,
        _ => throw new InvalidOperationException($"No text is seen at '{path}'."),
    };

    public static bool Shows(this GameHost game, string path) => Find(game, path) != null;

    public static IEnumerable<T> All<T>(this GameHost game) where T : Component => Objects(game).SelectMany(item => item.Components).OfType<T>();

    private static SceneObject? Find(GameHost game, string path) =>
        Objects(game).FirstOrDefault(item => ("/" + item.Path).EndsWith("/" + path, StringComparison.Ordinal));

    private static IEnumerable<SceneObject> Objects(GameHost game) => game.Runtime.Scenes.Roots.SelectMany(root => root.WithChildren()).Where(item => item.IsActive);
}
