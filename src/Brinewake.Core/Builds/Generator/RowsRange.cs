namespace Brinewake.Core.Builds.Generator;

/// <summary>A range of deck rows; maxRow is exclusive.</summary>
public readonly record struct RowsRange(int minRow, int maxRow)
{
    static Exception Unknown(Line line) => new ArgumentException($"Неизвестный тип зоны {line}");

    /// <summary>A deck with an even number of rows has two middle rows.</summary>
    public static RowsRange Of(Line line, Vector2Int gridSize) => line switch
    {
        Line.First => new(0, 1),
        Line.Middle => gridSize.x % 2 == 1 ? new(gridSize.x / 2, gridSize.x / 2 + 1) : new(gridSize.x / 2 - 1, gridSize.x / 2 + 1),
        Line.Last => new(Math.Max(0, gridSize.x - 1), gridSize.x),
        _ => throw Unknown(line),
    };

    public static RowsRange Of(Line line, Vector2Int gridSize, int zoneSize) => line switch
    {
        Line.First => new(0, zoneSize),
        Line.Middle => new((int)MathF.Ceiling((gridSize.x - zoneSize) / 2f), (int)MathF.Floor((gridSize.x + zoneSize) / 2f)),
        Line.Last => new(Math.Max(0, gridSize.x - zoneSize), gridSize.x),
        _ => throw Unknown(line),
    };

    /// <summary>Distance in rows; 0 inside.</summary>
    public int DistanceAbs(int row) => row < minRow ? minRow - row : row < maxRow ? 0 : row - maxRow + 1;
    public bool Contains(int row) => row >= minRow && row < maxRow;
}
