namespace Brimvale;

/// <summary>The trees beyond the wall. Some fall whenever the kingdom grows by a field.</summary>
public sealed class Forest : Component
{
    /// <summary>From one row of trees to the next, in units: two rows to a field, one more to a river.</summary>
    private const float Distance = 2.88f;

    /// <summary>The first row stands so far below the first place of the wall.</summary>
    private const float Start = 4.4f;

    /// <summary>To the end of the last battlefield.</summary>
    private const int Rows = 48;

    public List<TreeRow> trees { get; } = [];

    public static int TreesFor(int newParcel) => World.BeginsRegion(newParcel) ? 3 : 2;

    public void Init()
    {
        Object.Position = new Vector2(0, -ValueLibrary.Instance!.firstParcelPos - Start);
        for (var i = 0; i < Rows; i++)
        {
            var row = new TreeRow(World.instance.Theme, i);
            trees.Add(row);
            Object.Add(new SceneObject($"tree{i}", row) { Position = new(0, -Distance * i) });
        }
        foreach (var fallen in trees.Take(DataService.data.deletedTrees).ToArray()) DeleteTree(fallen);
    }

    /// <summary>Fells the nearest trees that still stand.</summary>
    public void DeleteTrees(int treesToDelete)
    {
        foreach (var tree in trees.Where(tree => !tree.IsFalling).Take(treesToDelete)) tree.Fall(() => DeleteTree(tree));
    }

    private void DeleteTree(TreeRow tree)
    {
        trees.Remove(tree);
        tree.DestroyObject();
    }
}
