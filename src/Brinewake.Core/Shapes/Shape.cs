namespace Brinewake.Core.Shapes;

/// <summary>The cells that an item covers around its slot, as bits of Side: the west, middle and east column, each from south to north.</summary>
public enum Shape
{
    [Name("None")] None = 0b000_000_000,
    [Name("Square")] Square = 0b000_010_000,
    [Name("Square2")] Square2 = 0b000_110_110,
    [Name("Square3")] Square3 = 0b111_111_111,
    [Name("Cross")] Cross = 0b010_111_010,
    [Name("CrossNoCenter")] CrossNoCenters = 0b010_101_010,
    [Name("CrossDiagonal")] CrossDiagonal = 0b101_010_101,
    [Name("CrossDiagonalNoCenter")] CrossDiagonalNoCenter = 0b101_000_101,
    [Name("TShapeNorth")] TShapeNorth = 0b010_011_010,
    [Name("TShapeSouth")] TShapeSouth = 0b010_110_010,
    [Name("TShapeWest")] TShapeWest = 0b010_111_000,
    [Name("TShapeEast")] TShapeEast = 0b000_111_010,
    [Name("HShape")] HShape = 0b101_101_101,
    [Name("LineHorizontal")] LineHorizontal = 0b000_010_010,
    [Name("LineVertical")] LineVertical = 0b000_110_000,
    [Name("CornerWestSouth")] CornerWestSouth = 0b010_110_000,
    [Name("LineVertical3")] LineVertical3 = 0b000_111_000,
    [Name("LineHorizontal3")] LineHorizontal3 = 0b010_010_010,
}
