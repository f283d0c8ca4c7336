namespace Brimvale.DTO;

/// <summary>A place on the battle grid: x within its row, y the row, 0 the front one.</summary>
public record struct GridCell(int x, int y);
