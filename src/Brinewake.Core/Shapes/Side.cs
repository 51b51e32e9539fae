namespace Brinewake.Core.Shapes;

/// <summary>The cells of a 3 × 3 block, numbered column by column from the north-east. Used as the bits of a shape.</summary>
[Flags]
public enum Side
{
    [Name("none")] None = 0,
    [Name("NE")] NorthEast = 1,
    [Name("E")] East = 2,
    [Name("SE")] SouthEast = 4,
    [Name("N")] North = 8,
    [Name("C")] Center = 16,
    [Name("S")] South = 32,
    [Name("NW")] NorthWest = 64,
    [Name("W")] West = 128,
    [Name("SW")] SouthWest = 256,
    [Name("All")] All = 511,
}
