using Halcyforge.Controls.Views;

namespace Halcyforge.Controls.Entities;

/// <summary>An entity that places things on a grid.</summary>
public interface IGrid : IAPIEntity<IGridService>
{
    PredefinedGridConfig PredefinedGrid { get; }
}

/// <summary>The owner's grid, its positions counting from the grid's own place.</summary>
public interface IGridService : IAPIEntityService
{
    SceneObject Container { get; }

    /// <summary>An empty row when there is none of that index.</summary>
    GridRow GetRow(int index);

    GridColumn? GetColumn(GridCell cell);

    /// <summary>Zero for a cell that the grid doesn't have.</summary>
    Vector2 GetPosition(GridCell cell);

    void ClearContentAt(GridCell cell);

    void ClearContentAll();
}
