/*
 * Answers questions about the grid of the entity that owns the controller, and empties its places.
 */
using Halcyforge.Controls.Entities;
using Halcyforge.Controls.Views;

namespace Halcyforge.Controls.Controller;

public sealed class GridController : APIController<IGrid>, IGridService
{
    private PredefinedGridConfig Grid => Owner.PredefinedGrid;

    public SceneObject Container => Grid.Object;

    /// <summary>
    /// Past the last row the caller gets a fresh, empty row that is not part of the grid.
    /// </summary>
    public GridRow GetRow(int index) => index < Grid.Rows.Count ? Grid.Rows[index] : new GridRow();

    public GridColumn? GetColumn(GridCell cell) => Grid.GetColumn(cell);

    public Vector2 GetPosition(GridCell cell) => GetColumn(cell)?.Position ?? default;

    public void ClearContentAt(GridCell cell)
    {
        if (GetColumn(cell) is { } column) column.Contents = null;
    }

    public void ClearContentAll() => Grid.ClearContentAll();
}
