namespace Brinewake.Core.Shapes;

/// <summary>A cell of a deck grid: x is the row, counted from the enemy's side, y the column along the hull.</summary>
public readonly record struct Vector2Int(int x, int y) : IParsable<Vector2Int>
{
    /// <summary>Reads "2 5".</summary>
    public static Vector2Int Parse(string text, IFormatProvider? format) =>
        text.Split(' ') is [var x, var y] ? new(int.Parse(x, format), int.Parse(y, format)) : throw new FormatException("2 numbers");
    public static bool TryParse(string? text, IFormatProvider? format, out Vector2Int result) => throw new NotSupportedException();

    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.x + b.x, a.y + b.y);
    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.x - b.x, a.y - b.y);
    public static implicit operator Vector2(Vector2Int at) => new(at.x, at.y);
}
