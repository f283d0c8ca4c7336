using System.Text.Json;

namespace Brimvale.Engine;

/// <summary>A pose as written down: how named parts stand and which face shows.</summary>
internal sealed record Pose(Dictionary<string, PartPose> Parts, string? Face)
{
    public static readonly Pose Rest = new([], null);

    public static Pose Read(JsonElement parts)
    {
        var poses = new Dictionary<string, PartPose>(StringComparer.Ordinal);
        string? face = null;
        foreach (var part in parts.EnumerateObject())
        {
            if (part.Value.ValueKind == JsonValueKind.Array) poses[part.Name] = PartPose.Read(part.Value);
            else if (part.Name == "face") face = part.Value.GetString();
        }
        return new Pose(poses, face);
    }
}

/// <summary>The poses of all characters, drawn together with them by the kit.</summary>
internal static class PoseBook
{
    private static readonly Lazy<Dictionary<string, Dictionary<string, Pose>>> rigs = new(Read);

    /// <summary>The named pose for a drawing: of the rig with the longest name that begins the drawing's.</summary>
    public static Pose? Find(string drawing, string pose)
    {
        var name = drawing[(drawing.LastIndexOf('/') + 1)..];
        var best = "";
        foreach (var rig in rigs.Value.Keys)
            if (rig.Length > best.Length && name.StartsWith(rig, StringComparison.Ordinal)) best = rig;
        return best.Length > 0 ? rigs.Value[best].GetValueOrDefault(pose) : null;
    }

    private static Dictionary<string, Dictionary<string, Pose>> Read()
    {
        using var document = JsonDocument.Parse(File.ReadAllBytes(ContentFolder.File("art/characters/poses.json")));
        return document.RootElement.EnumerateObject().ToDictionary(
            rig => rig.Name, rig => rig.Value.EnumerateObject().ToDictionary(pose => pose.Name, pose => Pose.Read(pose.Value)));
    }
}
