namespace Halcyforge.Controls.Views;

/// <summary>Rows of places on which the battle puts its fighters.</summary>
public sealed class PredefinedGridConfig(params IReadOnlyList<GridRow> rows) : Component, IAPIEntityView
{
    public IReadOnlyList<GridRow> Rows { get; } = Number(rows);

    public GridColumn? GetColumn(GridCell cell) =>
        cell.y < Rows.Count && cell.x < Rows[cell.y].Columns.Count ? Rows[cell.y].Columns[cell.x] : null;

    /// <summary>In the world; zero for a cell that the grid doesn't have.</summary>
    public Vector2 GetPosition(GridCell cell) => GetColumn(cell)?.Container.WorldPosition ?? default;

    public bool HasContent(GridCell cell) => GetColumn(cell)?.Contents != null;

    public void ClearContentAll()
    {
        foreach (var row in Rows)
            foreach (var column in row.Columns) column.Contents = null;
    }

    private static IReadOnlyList<GridRow> Number(IReadOnlyList<GridRow> rows)
    {
        for (var y = 0; y < rows.Count; y++)
        {
            rows[y].Index = y;
            for (var x = 0; x < rows[y].Columns.Count; x++) (rows[y].Columns[x].Index, rows[y].Columns[x].rIndex) = (x, y);
        }
        return rows;
    }
}

public sealed class GridRow(params IReadOnlyList<GridColumn> columns)
{
    public int Index { get; internal set; }

    public IReadOnlyList<GridColumn> Columns { get; } = columns;

    /// <summary>Along x, between the first two places.</summary>
    public float DistanceBetweenColumns { get; init; } = columns.Count > 1 ? Math.Abs(columns[0].Position.X - columns[1].Position.X) : 0;
}

/// <summary>One place of the grid.</summary>
public sealed class GridColumn(SceneObject container)
{
    public int Index { get; internal set; }

    /// <summary>The index of its row.</summary>
    public int rIndex { get; internal set; }

    public SceneObject Container { get; } = container;

    /// <summary>Who stands here, if anybody.</summary>
    public object? Contents { get; set; }

    /// <summary>Counts from the container's parent.</summary>
    public Vector2 Position => Container.Position;
}
